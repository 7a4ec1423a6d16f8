namespace Mirevo.Client.Economy;

/// <summary>A page of <see cref="UIPopupPassportOpen"/>. Shows whatever it has a place for.</summary>
public class UIPassportADS : UILink
{
    [Optional] public Image? Picture;
    [Optional] public Text? TxtName, SeasonTimeText;

    /// <summary>Contains the best awards.</summary>
    [Optional] public Node? Awards;

    /// <summary>The first and last day have a year.</summary>
    public bool IsShowPrefectTime = true;

    readonly List<UIGoodsItem> _cells = [];

    public static void OnClickSkipPassport()
    {
        UIPopupPassportOpen.DestroyInstance();
        BattlePassportMgr.Instance.SendPassportQuorrEvent(PassportEventViewType.UIBuyPassport, PassportEventViewType.PassportAD);
        UIHallBattlePassport.OpenUI();
    }

    public static void OnClose() => UIPopupPassportOpen.DestroyInstance();

    protected override void HookEnable()
    {
        var pass = BattlePassportMgr.Instance;
        Picture.SetSpriteDynamic(SeasonTheme.Picture(pass.Period));
        TxtName?.Content = pass.PeriodName;
        SeasonTimeText?.Content = IsShowPrefectTime ? pass.PassportTimeStr : pass.PassportTimeMMDDStr;
        if (Awards != null)
            _cells.ShowFor(pass.GetShowAwards(), Awards);
    }
}
