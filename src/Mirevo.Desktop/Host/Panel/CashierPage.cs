using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>Lets the player choose the result of a test purchase. There is no hurry: what is paid late is delivered all the same.</summary>
sealed class CashierPage(Cashier cashier, JsonObject order) : HostPage
{
    public override string Template => "HostCashier";
    public override string Title => "Host_Cashier";
    public override string? MenuButton => null;

    public override void Dismiss() => cashier.Cancel();

    protected override void Fill()
    {
        SetText("Product", $"{order["product_name"]}");
        SetText("Price", PriceOf($"{order["product_id"]}") ?? $"{order["amount"]}");
        SetVisible("BtnFail", DebugConfig.IsDebugMode);
        SetVisible("BtnUnknown", DebugConfig.IsDebugMode);
        End("BtnPay", () => cashier.Pay(order));
        End("BtnCancel", cashier.Cancel);
        End("BtnFail", cashier.Fail);
        End("BtnUnknown", cashier.LeaveOpen);
    }

    /// <summary>As the player saw it in the game.</summary>
    static string? PriceOf(string product) => uint.TryParse(product, out var id) && ShopMgr.Instance.GetChargeDataById(id) is { } row
        ? ShopMgr.Instance.GetChannelInfoByChargeData(row, isToUnit: true)
        : null;

    void End(string button, Action answer) => Controls.AddClickEvent(button, () =>
    {
        Panel.Close();
        answer();
    });
}
