/*
 * Maps the name of each picture or window to an action that opens it with made-up data. Pictures
 * go through Show, which prepares the player, opens the common frame and then puts the tab into
 * it; a few windows are opened directly. The actions write to shared managers and to the player's
 * data and don't put them back, so a later sample still finds what an earlier one has set.
 */
namespace Mirevo.Client.Lobby;

/// <summary>All shared pictures, with the frame around them.</summary>
sealed class ShareSamples : WindowSamples
{
    const uint Avatar = 10007, Board = 10504, Hero = 1004;

    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIShareWelcome)] = () => Show(AttachTab.UIShareWelcome, null),
        [nameof(UIShareWin)] = () =>
        {
            ProfileSamples.BecomeMarlow();
            ResultSamples.ComeFromMatch(PVPMODE.MirevoRank, 0);
            Show(AttachTab.UIShareWin, PvpStatusManager.Instance.pvpCombatSettlement);
        },
        [nameof(UISharePersonal)] = () => Show(AttachTab.UISharePersonal, null),
        [nameof(UIShareLvUp)] = () => Show(AttachTab.UIShareLvUp, new CSNtfPvpStatus { Mode = PVPMODE.TeamBattleRank }),
        [nameof(UISharePassLv)] = () => { PassSamples.Fill(); Show(AttachTab.UISharePassLv, null); },
        [nameof(UISharePassTaskGeneral)] =
            () => { PassSamples.Fill(); Show(AttachTab.UISharePassTaskGeneral,
                BattlePassportMgr.Instance.GetCurSeasonTaskDatas().First()); },
        [nameof(UIShareChessPlayer)] = () => Show(AttachTab.UIShareChessPlayer, Avatar),
        [nameof(UIShareChessBoard)] = () => Show(AttachTab.UIShareChessBoard, Board),
        [nameof(UIShareActivity)] = () =>
        {
            // Above 10,000 rounds UIShareActivity shows whole units, so 814,203 appears as 81
            // followed by the sign of the unit.
            var matches = SelfPlayerInfo.WeMatchInfo;
            (matches.GlobalServerRound, matches.PersonalRound, matches.OverPercent) = (814_203, 37, 82);
            // The 0 isn't read: this picture takes its numbers from WeMatchInfo.
            Show(AttachTab.UIShareActivity, 0);
        },
        [nameof(UIShareAlmanac)] = () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            EventSamples.Fill();
            Show(AttachTab.UIShareAlmanac, null);
        },
        [nameof(UISharePhotoShare)] = () => Show(AttachTab.UISharePhotoShare, "season_1"),
        [nameof(UISharePhotoShareNews)] = () => Show(AttachTab.UISharePhotoShareNews, "loading_2"),
        [nameof(UIPicShowChessPanel)] = () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            UIPicShowChessPanel.ShowUI(new List<uint> { Hero });
        },
        [nameof(UISharePicBookChess)] = () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            Show(AttachTab.UISharePicBookChess, ChessCardResManager.Instance.GetResByCardId(Hero, 2));
        },
        [nameof(UIShareFriendRank)] = () => Show(AttachTab.UIShareFriendRank, 3),
        [nameof(UIShare)] = () =>
        {
            // Show comes first because UIShare is then given the frame that it has opened.
            Show(AttachTab.UIShareChessPlayer, Avatar);
            UIShare.OpenUI("", UIShareCommon.Instance);
        },
        [nameof(UIHallShare)] = () => { BecomeKnown(); UIHallShare.OpenUI(); },
        [nameof(UIScreenShot)] = () => UIScreenShot.OpenUI(""),
    };

    /// <summary>
    /// The data travels as object, so the compiler can't check it: it has to be of the type that
    /// the tab's picture takes, such as uint for a board or PvpCombatSettlement for a win.
    /// </summary>
    static void Show(uint tab, object? data)
    {
        // The pictures read the player's data once, while they are filled, so it has to be there
        // before InitUI.
        BecomeKnown();
        UIShareCommon.ShowPopup();
        UIShareCommon.Instance.InitUI(tab, data);
    }

    static void BecomeKnown()
    {
        ProfileSamples.BecomeMarlow();
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 214;
        // Setting key 1 replaces the season instead of adding one, so the sums in ShareNumbers
        // don't grow when several samples are opened in turn.
        SelfPlayerInfo.PlayerInfo.seasonInfo[1] = new() { Modes = { [1] = new() { MvpCount = 38, Top3Count = 97 } } };
    }
}
