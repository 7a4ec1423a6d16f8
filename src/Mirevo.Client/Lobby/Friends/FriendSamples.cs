/*
 * Provides sample windows of the friends area, filled with invented players. Each entry of All
 * opens one window or variant by name. Entries that need players call Know first, which fills in
 * player infos and a follow list; ShowTeam also joins a given team and switches to the team tab.
 */
namespace Mirevo.Client.Lobby;

sealed class FriendSamples : WindowSamples
{
    /// <summary>
    /// The slice throws if People has fewer than five names.
    /// </summary>
    static readonly string[] _names = People[..5];

    /// <summary>
    /// Builds a new dictionary on each read. Suffixes such as "-found" keep variants of one window
    /// apart, since an equal key would replace the earlier entry.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallSocialPanel)] = () =>
        {
            Know();
            UIHallSocialPanel.OpenUI(Canvas());
        },
        [nameof(UIHallSocialPanel) + "-found"] = () =>
        {
            Know();
            UIHallSocialPanel.OpenUI(Canvas());
            // Set after opening, because the filter belongs to the open window.
            UIHallSocialPanel.Instance.FilterInputField.Text = _names[0];
        },
        [nameof(UIHallSocialPanel) + "-choose"] = static () =>
        {
            Know();
            UIHallSocialPanel.Choose(Canvas(), Localization.GetText("picBook_ChooseFriend"), static _ => { });
        },
        [nameof(UIPopupPlayerMenu)] = () =>
        {
            Know();
            // Player "1" exists only because Know has just filled it in, which is why the null
            // check is waived.
            UIPopupPlayerMenu.ShowMenu(PlayerInfoManager.Instance.GetPlayerInfo("1")!, GroupType.Follow, Control(-200, 100), null);
        },
        [nameof(UIPopupAddFriendMenu)] = () =>
        {
            SelfPlayerInfo.UserId = SelfPlayerInfo.PlayerInfo.UserId = "10042";
            UIPopupAddFriendMenu.ShowPopup();
        },
        [nameof(UIPopupUserInfo)] = static () => UIPopupUserInfo.ShowPopup(),
        [nameof(UIHallSocialPanel) + "-team"] = static () => ShowTeam(
            new() { TeamId = 1, Mode = PVPMODE.TeamBattle, Captain = "2", Ids = { "1" }, Setting = new() }),
        [nameof(UIHallSocialPanel) + "-room"] = static () => ShowTeam(
            new() { TeamId = 1, Mode = PVPMODE.Custom, Captain = "2", Setting = new() { TeamType = TEAMTYPE.Observer },
                SlotPlayers = { new CSDTTeamSlotPlayer { Id = "2" }, new CSDTTeamSlotPlayer { Id = "1", Slot = 1 },
                    new CSDTTeamSlotPlayer { Id = "3", Group = TEAMGROUP.TypeReferee } } }),
    };

    static void ShowTeam(CSRspJoinTeam team)
    {
        // Comes before joining, so that the ids in the team, "1" to "3", already belong to known
        // players.
        Know();
        TeamManager.Instance.JoinTeam(team);
        UIHallSocialPanel.OpenUI(Canvas());
        // Sets the index and then raises the click event by hand, so that the listeners run as
        // they would for tab 1.
        UIHallSocialPanel.Instance.FriendsAndTeam.CurIndex = 1;
        UIHallSocialPanel.Instance.FriendsAndTeam.TabClickEvent.Invoke(1);
    }

    static void Know()
    {
        var follows = new CSNtfFollowList { FansCount = 2 };
        // Ids count from 1 but names from 0, hence id - 1 below. Id 4, for example, gets the
        // fourth name, level 28, head picture 12004 and MMR 1500.
        for (uint id = 1; id <= _names.Length; id++)
        {
            var player = PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = $"{id}", UsrName = _names[id - 1],
                Level = id * 7, HeadPic = 12000 + id, MMR = 900 + id * 150 })!;
            // Ids 1 to 3 are in the lobby, 4 and 5 offline, so both looks of a row appear.
            player.playerStatusInfo = new CSDTPlayerStatusInfo { PlayerStatus = id > 3 ? PLAYERSTATUS.Offline : PLAYERSTATUS.Hall };
            follows.Follows.Add(player.UserId, true);
        }
        FriendsDataMgr.Instance.Clear(); // it has to exist to hear the news
        // Comes last, when the list is complete and its receiver exists.
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList, follows);
    }
}
