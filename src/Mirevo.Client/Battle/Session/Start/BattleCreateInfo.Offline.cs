/*
 * Builds matches whose server runs inside the process: one in the usual mode or a melee, one in
 * pairs, and the tutorial. Each factory starts from Offline, which sets the host and the battle
 * id, then picks a mode row and fills the player lists. The LocalFrameProcessor is made after
 * that, because it is handed the info with its players. The static fields are read when a match is
 * created, so changing them affects only later ones. A mode row that isn't found leaves
 * Battle2ModeConfig null, without a report.
 */
namespace Mirevo.Client.Battle;

public partial class BattleCreateInfo
{
    /// <summary>
    /// The first seat gets the user id "1" (index 0 plus 1), so this host is that player. The other
    /// id matches no seat, which is what a referee or observer needs.
    /// </summary>
    const string OnlyUser = "1", Stranger = "1211sdf";

    /// <summary>Id of matches inside the process, and so their course; 0 for a new one each time.</summary>
    public static uint OfflineBattleId = 1;

    /// <summary>
    /// Zero or less seats no players, as the seating loop then ends at once.
    /// </summary>
    public static int OfflinePlayerCnt = 8;
    public static int OfflineAuxiliaryId;

    /// <summary>Below 0, such matches have no rules of their own, like the next one.</summary>
    public static int OfflineBattleConfigIdx;
    /// <summary>
    /// Just the sign is tested: 0 and 1 both select the row "guide08", and -1 leaves the tutorial
    /// without a row.
    /// </summary>
    public static int GuideBattleConfigIdx = 1;

    public static int OfflineMmr = 9999;

    /// <summary>
    /// Handed to each competing player in this order, which matters where two skins belong to one
    /// hero.
    /// </summary>
    static readonly uint[] _offlineSkins = [17060, 17000, 17003, 17009, 17010, 17006, 17012, 17039, 17029, 17027, 17129, 17130, 17131];

    /// <summary>A match inside the process.</summary>
    /// <param name="modeId">The melee, or empty for the usual mode.</param>
    public static BattleCreateInfo CreateOffline(string modeId, bool isReferee, bool isObserver, bool fobblesMode)
    {
        var info = Offline(isReferee || isObserver ? Stranger : OnlyUser);
        info.FobblesMode = fobblesMode;
        // Referee wins if both flags are set, although SeatAll then adds an entry to both lists.
        info.TeamGroup = isReferee ? TEAMGROUP.TypeReferee : isObserver ? TEAMGROUP.TypeObserver : TEAMGROUP.TypeCompetotpr;
        if (!string.IsNullOrEmpty(modeId))
        {
            info.PvpMode = PVPMODE.Melee;
            // Text that isn't a number gives rule 0, and IsMeleeModel is false for that. "10"
            // gives rule 10 and EGM_OneForThree.
            info.MeleeRule = uint.TryParse(modeId, out var rule) ? rule : 0;
            info.ClientMode = GetMeleeGameClientModel(modeId);
            // The row must carry this id and also be open to melees; otherwise the config stays
            // null.
            info.Battle2ModeConfig = BattleModeConfigManager.Instance?.BattleModeMap.Values
                .FirstOrDefault(mode => $"{mode.Modeid}" == modeId && mode.GetTypeAvaliable((int)PVPMODE.Melee));
        }
        else if (OfflineBattleConfigIdx >= 0)
        {
            info.Battle2ModeConfig = ModeCalled("Normal001");
        }
        info.SeatAll(isReferee, isObserver);
        return info;
    }

    /// <summary>A match in pairs inside the process.</summary>
    public static BattleCreateInfo CreateTeamBattle(int mode, bool isReferee, bool isObserver)
    {
        var info = Offline(isReferee || isObserver ? Stranger : OnlyUser);
        (info.ClientMode, info.PvpMode) = (EMVGameMode.EGM_Double, PVPMODE.TeamBattle);
        info.Battle2ModeConfig = ModeCalled("Normal056");
        info.SeatAll(isReferee, isObserver);
        return info;
    }

    /// <summary>The tutorial inside the process.</summary>
    public static BattleCreateInfo CreateGuideBattle()
    {
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.FirstBattleGuideCreate, Array.Empty<object>());
        // Written to the shared PlayerInfo, so the made-up identity outlasts this match. It must
        // come before the host is set, since host and first player have to share one id.
        if (SelfPlayerInfo.UserId.Length == 0)
            (SelfPlayerInfo.PlayerInfo.UserId, SelfPlayerInfo.PlayerInfo.UserName) = ("001", "Test");
        var own = SelfPlayerInfo.PlayerInfo;
        var info = Offline(own.UserId);
        info.gameIndex = 0;
        info.ClientMode = EMVGameMode.EGM_Tutorial;
        info.PvpMode = PVPMODE.NewPlayerGuide;
        info.IsGuide = true;
        info.Battle2ModeConfig = GuideBattleConfigIdx >= 0 ? ModeCalled("guide08") : null;
        // The id is left at 0, which matches the first place in the list; the computers continue
        // with 1 to 7.
        info.PlayerList.Add(new Battle2PlayerData
        {
            CampId = 1,
            UserId = own.UserId,
            UserName = own.UserName,
            HeadIconId = own.headIconId,
            ChessPlayerSkinId = own.ChessPlayerSkin,
            AuxiliaryConfigId = 1,
        });
        // Boards cycle through 10501, 10502, 10500. Pictures go from 2 to 5, then start again at
        // 1: number 4 gets 5, number 5 gets 1.
        for (uint idx = 1; idx < 8; idx++)
            info.PlayerList.Add(new Battle2PlayerData
            {
                id = idx,
                UserName = Localization.GetText($"UIBattle_GuidePlayerName_{idx}"),
                IsComputer = true,
                ChessBoardSkinId = idx % 3 + 10500,
                ChessPlayerSkinId = 2001,
                HeadIconId = (idx + 4000) % 5 + 1,
            });
        // Fills only what is still 0. The computers have all three values already, so this
        // concerns the user, whose board becomes 10500.
        foreach (var player in info.PlayerList)
            FillDefaultPlayerData(player, player.id);
        info.FrameProcessor = new LocalFrameProcessor(info);
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.FirstBattleGuideCreateEnd, Array.Empty<object>());
        return info;
    }

    /// <summary>
    /// Compares the exact text, so "01" counts as the normal mode.
    /// </summary>
    public static EMVGameMode GetMeleeGameClientModel(string modelId) => modelId switch
    {
        "1" => EMVGameMode.EGM_GoldenIsland,
        "2" => EMVGameMode.EGM_DREAM_EternalWell,
        "3" => EMVGameMode.EGM_Legend,
        "4" => EMVGameMode.EGM_DLY_FU_REN,
        "8" => EMVGameMode.EGM_DREAM_VolatileMonster,
        "9" => EMVGameMode.EGM_DREAM_RandRace,
        "10" => EMVGameMode.EGM_OneForThree,
        "17" => EMVGameMode.EGM_HappyAnniversary,
        _ => EMVGameMode.EGM_Normal,
    };

    /// <summary>Adds a player to a match inside the process.</summary>
    public static void CreateBattle2PlayerData(BattleCreateInfo info, uint index, TEAMGROUP groupType)
    {
        // Picks the list and the prefix of the name, so the first competitor is "玩家1". Any other
        // group has no list and adds nobody.
        var (list, name) = groupType switch
        {
            TEAMGROUP.TypeReferee => (info.RefereePlayerList, "裁判"),
            TEAMGROUP.TypeObserver => (info.ObserverPlayerList, "观众"),
            TEAMGROUP.TypeCompetotpr => (info.PlayerList, "玩家"),
            _ => (null, ""),
        };
        if (list is null)
            return;
        var player = new Battle2PlayerData
        {
            id = index,
            UserId = $"{index + 1}",
            UserName = $"{name}{index + 1}",
            IsComputer = true,
            HeadIconId = 80,
            ChessBoardSkinId = 10500,
            ChessPlayerSkinId = 2001,
            Mmr = (uint)OfflineMmr,
            AuxiliaryConfigId = index == 0 ? OfflineAuxiliaryId : 0,
            TeamGroup = groupType,
        };
        if (groupType == TEAMGROUP.TypeCompetotpr)
            player.Skins.AddChessSkinId(_offlineSkins);
        list.Add(player);
    }

    /// <summary>
    /// The battle id also seeds the random order on the loading screen, so a fixed OfflineBattleId
    /// repeats that order.
    /// </summary>
    static BattleCreateInfo Offline(string host) => new()
    {
        IsOffline = true,
        gameIndex = 1,
        HostPlayerId = host,
        BattleId = OfflineBattleId != 0 ? OfflineBattleId : (ulong)Random.Shared.Next(),
    };

    /// <summary>
    /// Numbers start at 0 in each list, so a referee and the first player can both be number 0. The
    /// full set of players is seated even when the user only watches.
    /// </summary>
    void SeatAll(bool isReferee, bool isObserver)
    {
        if (isReferee)
            CreateBattle2PlayerData(this, 0, TEAMGROUP.TypeReferee);
        if (isObserver)
            CreateBattle2PlayerData(this, 0, TEAMGROUP.TypeObserver);
        for (uint index = 0; index < OfflinePlayerCnt; index++)
            CreateBattle2PlayerData(this, index, TEAMGROUP.TypeCompetotpr);
        FrameProcessor = new LocalFrameProcessor(this);
    }
}
