/*
 * Lists the stakes of the team's members, and of the map's author if there is one. ReLoad is tied
 * to the team and player events while the window is shown, and each time builds the list anew from
 * TeamManager. Rows are kept and reused between calls.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Who has staked how much in the player's room.</summary>
[ResourceConfig("UI/Templates/Hall/CreateRoom/UIWorkshopPutRewardPlayerListPopup")]
public class UIWorkshopPutRewardPlayerListPopup : UIClosableMenu<UIWorkshopPutRewardPlayerListPopup>
{
    public PlayerPutRewardItem CloneItem;

    readonly List<PlayerPutRewardItem> _rows = [];

    public static void OpenUI() => ShowPopup();

    /// <summary>The author comes first, then the players with the smallest stakes.</summary>
    public void ReLoad()
    {
        var (team, room) = (TeamManager.Instance, TeamManager.Instance.CustomInfo);
        // Without a bounty or known goods the icon name is empty.
        var icon = room.SettingData?.Bounty is { } bounty && GoodsData.Create((uint)bounty.CurrencyId, 1) is { } currency
            ? currency.GetSpriteName(eSpriteSizeType.Null) : "";
        List<PlayerPutRewardItemData> stakes = [.. team.MemberIds.Select(id => StakeOf(id, room.GetPlayerPutRewardByUserId(id)))
            .OrderBy(stake => stake.PutNum)];
        // Also false when BetData is null, which the ! below relies on.
        var hasAuthor = room.BetData is { AuthorId: not "" };
        // Inserted after sorting, so the author is at index 0 whatever the stake; the loop below
        // recognises the author by that index.
        if (hasAuthor)
            stakes.Insert(0, StakeOf(room.BetData!.AuthorId, room.BetData.BetFromAuthor));
        while (_rows.Count < stakes.Count)
            _rows.Add(CloneItem.Node.Copy(CloneItem.Node.Parent).Get<PlayerPutRewardItem>()!);
        // Surplus rows are hidden, not removed: with 5 rows and 3 stakes, rows 3 and 4 are
        // switched off.
        for (var i = 0; i < _rows.Count; i++)
        {
            _rows[i].Node.SetActive(i < stakes.Count);
            if (i < stakes.Count)
                _rows[i].Init(stakes[i], icon, hasAuthor && i == 0);
        }
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        CloneItem.Node.SetActive(false);
    }

    protected override void OnVisable() =>
        Follow(ReLoad, TeamManager.Instance.RefreshTeamStatus, PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg);

    static PlayerPutRewardItemData StakeOf(string id, int num) => new(PlayerInfoManager.Instance.GetPlayerInfo(id), num);
}
