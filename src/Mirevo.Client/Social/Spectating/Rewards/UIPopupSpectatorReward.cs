namespace Mirevo.Client.Social;

/// <summary>The boxes for those who watch, three on a page.</summary>
[ResourceConfig("UI/Templates/Hall/Spectator/UIPopupSpectatorReward")]
public class UIPopupSpectatorReward : UIClosableMenu<UIPopupSpectatorReward>
{
    const int BoxShowNum = 3;

    /// <summary>How far the boxes are pulled to turn the page, in pixels.</summary>
    const float MoveNum = 50;

    public Text _textTitle, _textDetail2;
    public UISpectatorRewardItem _rewardItem;
    public Node Boxes, LeftArrow, RightArrow;
    public ScrollViewOnDragFiller Strip;

    readonly List<UISpectatorRewardItem> _items = [];
    int _boxCurIndex;

    static SpectatorMgr Spectators => SpectatorMgr.Instance;

    static int PageCount => Math.Max(1, (Spectators.boxInfo.Count + BoxShowNum - 1) / BoxShowNum);

    public static void OpenUI()
    {
        ShowPopup();
        Instance.TurnTo((Spectators.GetNextActiveBoxInfo() ?? Spectators.GetNextNormalBoxInfo())?.index / BoxShowNum ?? 0);
    }

    public void OnLeftClick() => TurnTo(_boxCurIndex - 1);

    public void OnRightClick() => TurnTo(_boxCurIndex + 1);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        _rewardItem.Node.SetActive(false);
        Strip.DragEndVector = (way, _) => TurnTo(_boxCurIndex - (Math.Abs(way.X) < MoveNum ? 0 : Math.Sign(way.X)));
    }

    protected override void OnVisable() => Follow(Spectators.On_OBSERVE_TASK_AWARD_Change, RefreshBox);

    void TurnTo(int page)
    {
        _boxCurIndex = Math.Clamp(page, 0, PageCount - 1);
        RefreshBox();
    }

    void RefreshBox()
    {
        _textTitle.Content = Localization.GetText("Spectator_Season0", _boxCurIndex + 1, PageCount);
        LeftArrow.SetActive(_boxCurIndex > 0);
        RightArrow.SetActive(_boxCurIndex < PageCount - 1);
        _items.ShowFor([.. Spectators.boxInfo.Values.Skip(_boxCurIndex * BoxShowNum).Take(BoxShowNum)], _rewardItem, Boxes,
            static (item, box) => item.InitUI(box));
        _textDetail2.Content = Spectators.GetNextNormalBoxInfo() is { } next
            ? Localization.GetText("Spectator_Reward_Tips_2", UISpectatorRewardItem.TimeTo(next), UISpectatorRewardItem.ContentOf(next))
            : Localization.GetText("Spectator_Reward_Tips_4");
    }
}
