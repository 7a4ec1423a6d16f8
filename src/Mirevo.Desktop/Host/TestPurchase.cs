namespace Mirevo.Desktop;

/// <summary>A purchase of the test cashier that the server has not yet acknowledged.</summary>
sealed class TestPurchase
{
    public string OrderId { get; set; } = "";
    public string ProductId { get; set; } = "";

    /// <summary>Names the purchase when it is consumed.</summary>
    public string Token { get; set; } = "";
}
