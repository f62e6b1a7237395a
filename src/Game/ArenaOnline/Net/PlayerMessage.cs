namespace Kroxy.ArenaOnline;

/// <summary>What two players tell each other during a battle. The service passes it on unread.</summary>
/// <param name="Rpc">The operation that it calls on the other game's copy of the sender; none for an attack.</param>
/// <param name="Data">The packed battle settings.</param>
/// <param name="Id">The emoticon.</param>
/// <param name="Attack">Damage, defence, critical hits and fury hits.</param>
public sealed record PlayerMessage(string? Rpc = null, byte[]? Data = null, int Id = 0, int[]? Attack = null);
