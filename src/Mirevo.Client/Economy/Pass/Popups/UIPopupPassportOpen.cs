namespace Mirevo.Client.Economy;

/// <summary>Introduces a new pass.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupPassportOpen")]
[Until(Stay.Screen)]
public class UIPopupPassportOpen : UIClosableMenu<UIPopupPassportOpen>
{
    public Text TxtName, SeasonTimeText;
    public Image Picture;

    /// <summary>Contains its best awards.</summary>
    public Node Awards;

    readonly List<UIGoodsItem> _cells = [];

    public void OnClickSkipPassport()
    {
        Close();
        BattlePassportMgr.Instance.SendPassportQuorrEvent(PassportEventViewType.UIBuyPassport, PassportEventViewType.PassportAD);
        UIHallBattlePassport.OpenUI();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var pass = BattlePassportMgr.Instance;
        Picture.SetSpriteDynamic(SeasonTheme.Picture(pass.Period));
        (TxtName.Content, SeasonTimeText.Content) = (pass.PeriodName, pass.PassportTimeStr);
        _cells.ShowFor(pass.GetShowAwards(), Awards);
    }
}
