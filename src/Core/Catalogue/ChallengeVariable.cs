namespace Kroxy.Catalogue;

/// <summary>The co-op challenge in progress, if there is one.</summary>
public sealed class ChallengeVariable : GenericVariable<ContractSO?>;
