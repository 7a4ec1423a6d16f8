/*
 * Shows the popup for a season that has begun. OpenUI takes the new season's number from the
 * change held by SeasonMgr and fills the window through InitUI; it leaves that change in place.
 * When the window is torn down it raises SeasonMgr.DataChgDlg, so that followers such as the
 * season screen read their data anew.
 */
namespace Mirevo.Client.Economy;

/// <summary>Presents a season that has begun.</summary>
[ResourceConfig("UI/Templates/Hall/Season/UIHallSeasonStart")]
[Until(Stay.Screen)]
public class UIHallSeasonStart : UIClosableMenu<UIHallSeasonStart>
{
    const string PopupSound = "Sound/UI:seasonpopup";

    public Text textSNumber, textName, textTime;
    public Image Picture;

    /// <summary>Place of the season's award.</summary>
    public Node Goods;

    UIGoodsItem? _goods;

    public static void OpenUI()
    {
        // Without a pending change there is no season number to show, so nothing opens.
        if (SeasonMgr.Instance.cloneRankSeason?.rankSeasonEval is not { } change)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(new SeasonArchivesData(SelfPlayerInfo.PlayerInfo, change.NewIndex));
    }

    protected override void OnUninitialize() => SeasonMgr.Instance.DataChgDlg.Invoke();

    void InitUI(SeasonArchivesData season)
    {
        AudioManager.PlayEffect(PopupSound);
        Picture.SetSpriteDynamic(SeasonTheme.Picture(season.id));
        (textSNumber.Content, textName.Content, textTime.Content) =
            (Localization.GetText("SeasonPlay_41", season.id), SeasonTheme.Name(season.id), season.timeValue);
        if (season.goodsData is { } goods)
            UIGoodsItem.ShowAt(ref _goods, Goods, goods, cell => FunctionSkip.OpenUIByGoodsData(cell.goodData, cell.Node, eTipsPos.Above));
    }
}
