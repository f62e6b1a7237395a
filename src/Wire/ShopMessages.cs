namespace Kroxy.Wire;

/// <summary>"register_purchase": something a player has bought, for whoever is later asked for help with it.</summary>
public sealed record PurchaseRecord(int Uid, string Iap, string? Price, string Transid, bool Receipt, string? ReceiptData);
