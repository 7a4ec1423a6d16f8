using Mirevo.BattleCore;

namespace Mirevo.Desktop;

/// <summary>A real match against computers, at once: no lobby, no loading, no server.</summary>
static class MatchShow
{
    const string Name = "match", InPairs = "match-team", Melee = "match-melee", ForMoney = "match-money",
        Training = "match-training", Watched = "match-watch", Lesson = "match-lesson";
    const uint FirstHead = 12001;

    /// <summary>Nothing is left to show: there is no lobby to return to.</summary>
    public static bool IsLeft => BattleWorld.s_isDispose && BattleWorld.instance == null;

    /// <param name="name">
    /// "match", "match-team" for one in pairs, "match-melee" for one with a special rule, "match-money" for one that is played for money,
    /// "match-training" for one in which nobody buys experience, "match-watch" for one that is only watched, "match-lesson" for the
    /// tutorial, "match:7" for the match that always takes the same course, "match:7@4.3" for the third phase of its fourth round, or
    /// "match:7@still" for one that waits with the first cards until F6 is pressed.
    /// </param>
    /// <returns>False if it is something else.</returns>
    public static bool Build(string name)
    {
        var (parts, moment) = (name.Split('@')[0].Split(':', 2), name.Split('@').ElementAtOrDefault(1));
        if (parts[0] is not (Name or InPairs or Melee or ForMoney or Training or Watched or Lesson))
            return false;
        if (parts.Length > 1 && int.TryParse(parts[1], out var seed))
            MatchEnvironment.Seed = () => seed;
        var match = Prepare(parts[0]);
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 100; // no questions for those who are new
        BattleWorld.Create(true, match, true);
        if (parts[0] == Watched)
            BattleWorld.loadInfoProgressEvent += StopPlaying;
        BattleCamera.CreateInstance();
        BattleCamera.Instance.Install();
        SceneTemplatesArea.CreateInstance();
        UIBattle.Instance.InitializeBattle(); // shows the match as soon as all players are ready
        new Node("match panel").Add<MatchPanel>().Waits = moment == "still";
        if (moment?.Split('.') is [var first, var second] && int.TryParse(first, out var round) && int.TryParse(second, out var phase))
            new Node("forward").Add<MatchForward>().Begin(round, phase);
        return true;
    }

    /// <summary>
    /// Everything that a match needs without a lobby, up to <see cref="BattleWorld.Create(bool, BattleCreateInfo, bool)"/>.
    /// </summary>
    internal static BattleCreateInfo Prepare(string kind = Name)
    {
        BuiltInContent.Open(Utility.StreamingAssetsPath);
        GlyphStore.TimePerFrame = double.MaxValue;
        if (World.Default == null)
            AutoCreateECSWorld.Initialize();
        Boot.CreateManagers();
        SelfPlayerInfo.Login(SampleLogin.Create());
        ConfigManagerProcessor.LoadAllConfig();
        var match = kind == InPairs
            ? BattleCreateInfo.CreateTeamBattle(0, false, false)
            : kind == Lesson ? BattleCreateInfo.CreateGuideBattle()
            : BattleCreateInfo.CreateOffline(kind == Melee ? "1" : "", false, false, kind == ForMoney);
        if (kind == InPairs)
            match.PvpMode = PVPMODE.TeamBattle;
        if (kind == Training)
            match.PvpMode = PVPMODE.CombatTraining;
        match.IsNoLoading = true;
        var avatars = CfgDataMgr.Instance.GetAllChessPlayerBaseDatas();
        for (var seat = 0; seat < match.PlayerList.Count; seat++)
            Introduce(match.PlayerList[seat], seat, avatars[seat].Id);
        return match;
    }

    /// <summary>The match needs somebody who joins for the players.</summary>
    static void StopPlaying(float progress, bool isLoaded, bool isReady)
    {
        if (!isReady)
            return;
        BattleWorld.loadInfoProgressEvent -= StopPlaying;
        var match = BattleLogicHelper.CreateInfo!;
        (match.IsWatch, match.IsOffline) = (true, false);
        BattleLogicHelper.Init();
    }

    static void Introduce(Battle2PlayerData player, int seat, uint avatar)
    {
        player.UserName = WindowSamples.People[seat];
        player.HeadIconId = FirstHead + (uint)seat;
        player.ChessPlayerSkinId = avatar;
    }
}
