namespace Mirevo.Desktop;

/// <summary>A test purchase that the server hasn't confirmed yet.</summary>
sealed class TestPurchase
{
    public string OrderId { get; set; } = "";
    public string ProductId { get; set; } = "";

    /// <summary>Identifies the purchase when it is completed.</summary>
    public string Token { get; set; } = "";
}
