namespace Mirevo.Client.Economy;

/// <summary>Introduces a new pass on two pages, which its period names.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupPassportOpen")]
[Until(Stay.Screen)]
public class UIPopupPassportOpen : UIClosableMenu<UIPopupPassportOpen>
{
    /// <summary>The pages with their buttons, of which one is shown.</summary>
    public Node Panel_1, Panel_2;

    /// <summary>Places of the pages.</summary>
    public Node[] PanelsObj = [];

    static string SeenKey => $"ShowPopupPassport_{BattlePassportMgr.Instance.Period}";

    /// <summary>For those who haven't seen the introduction of this pass yet.</summary>
    public static void ShowOnce()
    {
        if (AccountProfile.GetProfileInt(SeenKey, 0) == 0)
            CreateInstance();
    }

    public void OnClickNext()
    {
        Panel_1.SetActive(false);
        Panel_2.SetActive(true);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(BattlePassportMgr.Instance.OnPassportPeriodEnd, Close);
        Panel_2.SetActive(false);
        AccountProfile.SetProfileInt(SeenKey, 1);
        var pages = CfgDataMgr.Instance.GetPassportPeriodData(BattlePassportMgr.Instance.Period)?.PopupADS ?? [];
        var shown = PanelsObj.Zip(pages).Count(static page =>
            SceneObjectPoolMgr.Alloc(BattlePassportMgr.GetResKey(page.Second), page.First) != null);
        if (shown < PanelsObj.Length)
            CallLater(Close, 0); // there is nothing to introduce
    }
}
