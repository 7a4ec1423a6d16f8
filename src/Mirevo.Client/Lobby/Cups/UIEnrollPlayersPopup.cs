/*
 * Shows player ids in a scrolling list with up to three cells in a row. OpenUI cuts the ids into
 * rows, the scroll filler hands each row to an EnrollPlayerRowItem, and that shows one
 * EnrollPlayerItem for each id. A cell keeps its id and redraws itself when player records are
 * updated, because a record can arrive after the cell is shown.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Who has signed up for a cup, three in a row.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UIEnrollPlayersPopup")]
[Until(Stay.Page)]
public class UIEnrollPlayersPopup : UIClosableMenu<UIEnrollPlayersPopup>
{
    const int RowLength = 3;

    public ScrollViewFiller SVF;
    public EnrollPlayerRowItem EnrollPlayerRowItem;

    public static void OpenUI(IEnumerable<string> players)
    {
        ShowPopup();
        Instance.SVF.Template = Instance.EnrollPlayerRowItem.Node;
        // Seven ids become rows of 3, 3 and 1, and no ids give no rows.
        Instance.SVF.ItemsParams = players.Chunk(RowLength).ToList();
        Instance.SVF.RefreshItems();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        EnrollPlayerRowItem.Node.SetActive(false);
    }
}

public class EnrollPlayerRowItem : UILink, IScrollViewFillItem
{
    public EnrollPlayerItem PlayerItem;

    readonly List<EnrollPlayerItem> _players = [];

    public override void Initialize() => PlayerItem.Node.SetActive(false);

    public void SetFillParam(object? p, int idx)
    {
        if (p is string[] players)
            _players.ShowFor(players, PlayerItem, PlayerItem.Node.Parent!, static (cell, id) => cell.Init(id));
    }
}

public class EnrollPlayerItem : UILink
{
    const float HeadSize = .62f;

    public ScrollRoleText PlayerName;
    public Node PlayerRect;
    public Image CupIcon, CupNumIcon;

    string _id = "";
    UIHeadBoxItem? _head;

    public void Init(string id)
    {
        _id = id;
        RefreshItem();
    }

    protected override void HookEnable() => Follow(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, RefreshItem);

    /// <summary>The plate is empty until the player's record is there.</summary>
    void RefreshItem()
    {
        if (_id == "" || PlayerInfoManager.Instance.GetPlayerInfo(_id, true) is not { } player)
            return;
        // Either a name or the end of the wait is enough to show the plate, so a record that
        // brings no name doesn't keep it hidden.
        var isKnown = player.UserName != "" || !PlayerInfoManager.Instance.IsAwaited(_id);
        PlayerRect.SetActive(isKnown);
        CupIcon.Node.SetActive(isKnown);
        // The field goes in by ref, so ShowAt can set it and the next refresh passes the same head
        // in again.
        UIHeadBoxItem.ShowAt(ref _head, PlayerRect, HeadSize)?.InitUI(player, null);
        PlayerName.SetText(player.UserName);
        if (CupDataMgr.Instance.GetCupDataByScore(player.MMR) is not { } cup)
            return;
        CupIcon.SetSpriteDynamic(cup.Icon2);
        // Not every cup has a number sprite in the atlas, so the icon is hidden where the check
        // fails.
        CupNumIcon.Node.SetActive(UIAtlasManager.Instance.CheckHasSprite(cup.Icon3));
        CupNumIcon.SetSpriteDynamic(cup.Icon3);
    }
}
