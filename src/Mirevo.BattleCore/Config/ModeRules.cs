using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>The values of one match mode, read from its packaged file. Times are in logic steps.</summary>
public sealed class ModeRules
{
    /// <summary>Clients get no more: their records end there.</summary>
    const int MostShopSlots = 5;

    ModeRules(JsonObject mode)
    {
        JsonNode common = mode["Common"]!, chess = common["Chess"]!, player = common["Player"]!, team = mode["Double"]!;

        ModeName = mode["ModeName"]!.GetValue<string>();
        ModeId = Int(mode, "Modeid");
        ModeTypes = [.. mode["ModeType"]!.AsArray().Select(type => type!.GetValue<int>())];
        GameMode = (GameMode)Int(mode, "GameMode");
        Lesson = mode["Lesson"] is JsonArray lesson ? [.. lesson.Select(round => new LessonRound(round!))] : [];

        Heroes = [.. chess["ChessList"]!.AsObject().SelectMany(group => group.Value!.AsArray()).Select(id => id!.GetValue<int>())];
        ItemsPerPiece = Int(chess, "ChessMaxEquipNums");
        LevelExperience = Numbers(chess["PlayerLevelUpExp"]!);
        Odds = [.. ByNumber(chess["ChessPickChance"]!).Select(level => Numbers(level.Value!))];

        MaxHp = Int(player, "MaxHp");
        ShopSlots = Math.Clamp(Int(player, "ShopContentNums"), 0, MostShopSlots);
        RefreshCost = Int(player, "ShopRefreshCost");
        FirstLevel = Int(player, "InitLevel");
        FirstGold = Int(player, "InitGold");
        GoldPerRound = Int(player, "GoldPerRound");
        SpecialGold = new Stages(player["SpacialGoldPerRound"]);
        MaxGold = Int(player, "MaxGold");
        ExperiencePerRound = Int(player, "ExpPerRound");
        WinningGold = Int(player, "NoneCreepRoundWinningGold");
        WinStreakGold = new Stages(player["SpecialContinueWinningGold"]);
        LossStreakGold = new Stages(player["SpacialContinueLostGold"]);
        ExperienceCost = Int(player, "BuyExpCost");
        ExperienceGain = Int(player, "BuyExpGainExp");
        InterestPercent = Hundredths(player, "InterestRate");
        MaxInterest = Int(player, "MaxInterest");

        CreepRounds = common["CreepConfig"]!.AsObject().ToDictionary(
            round => int.Parse(round.Key, CultureInfo.InvariantCulture),
            round => round.Value!.AsArray().Select(creep => CreepPlace.Parse(creep!)).ToArray());
        MaxRound = Int(common, "MaxRound");
        CopiesToUpgrade = Int(common, "ChessUpgradeNum");
        PoisonRound = Int(common, "PoisonRound");
        PoisonPercent = Hundredths(common, "PoisonRate");
        SurrenderRound = Int(common, "MinSurrenderRound");
        CustomSurrenderRound = Int(common, "CustomRoomSurrenderRound");

        WaitingTime = Steps(common, "WaitingPlayerTime");
        PrepareTime = Steps(common, "BeforBattleTime");
        LongestBattle = Steps(common, "MaxBattleTime");
        BattleEndTime = Steps(common, "BattleEndCheckTime");
        AfterBattleTime = Steps(common, "EndBattleTime");
        BuildTime = Steps(common, "BuildFormationTime");
        SpecialBuildTimes = new Stages(common["SpacialBuildFormationTime"]);

        CanSharePieces = Flag(team, "CanShareChess");
        CanSendItems = Flag(team, "CanSendEquip");
        ShareSlots = Int(team, "ShareAreaCount");
        TeamSurrenderTime = Steps(team, "TeamSurrrenderTime");
        TeamOfflineTime = Steps(team, "TeamOfflineWaitingTime");
        RoundsBetweenVotes = Int(team, "TeamSurrenderMinRound");
    }

    /// <summary>Name, id and mode types in a row: the name of the mode's file.</summary>
    public string Key => ModeName + ModeId.ToString(CultureInfo.InvariantCulture) + string.Concat(ModeTypes);

    public string ModeName { get; }

    public int ModeId { get; }

    public int[] ModeTypes { get; }

    public GameMode GameMode { get; }

    /// <summary>Made for people who learn the game: its computer players hold back.</summary>
    public bool IsForBeginners => GameMode is GameMode.Newbee or GameMode.Tutorial;

    /// <summary>What the lesson deals in its rounds; empty in other modes.</summary>
    public LessonRound[] Lesson { get; }

    /// <summary>Heroes with one star that the shops can offer.</summary>
    public int[] Heroes { get; }

    public int ItemsPerPiece { get; }

    /// <summary>Experience to leave level 1, 2, …</summary>
    public int[] LevelExperience { get; }

    public int HighestLevel => LevelExperience.Length + 1;

    /// <summary>Per level from 1 and quality from 0: the chance of a shop slot; 100 % is 100,000,000.</summary>
    public int[][] Odds { get; }

    public int MaxHp { get; }

    public int ShopSlots { get; }

    public int RefreshCost { get; }

    public int FirstLevel { get; }

    public int FirstGold { get; }

    public int GoldPerRound { get; }

    /// <summary>Income of single rounds in place of <see cref="GoldPerRound"/>.</summary>
    public Stages SpecialGold { get; }

    public int MaxGold { get; }

    public int ExperiencePerRound { get; }

    public int WinningGold { get; }

    public Stages WinStreakGold { get; }

    public Stages LossStreakGold { get; }

    public int ExperienceCost { get; }

    public int ExperienceGain { get; }

    public int InterestPercent { get; }

    public int MaxInterest { get; }

    public IReadOnlyDictionary<int, CreepPlace[]> CreepRounds { get; }

    public int MaxRound { get; }

    public int CopiesToUpgrade { get; }

    /// <summary>From this round on every player loses hit points each round.</summary>
    public int PoisonRound { get; }

    public int PoisonPercent { get; }

    public int SurrenderRound { get; }

    public int CustomSurrenderRound { get; }

    public int WaitingTime { get; }

    public int PrepareTime { get; }

    public int LongestBattle { get; }

    /// <summary>Time after the longest fight in which the avatars strike.</summary>
    public int BattleEndTime { get; }

    public int AfterBattleTime { get; }

    public int BuildTime { get; }

    /// <summary>Milliseconds of single rounds in place of <see cref="BuildTime"/>.</summary>
    public Stages SpecialBuildTimes { get; }

    public bool CanSharePieces { get; }

    public bool CanSendItems { get; }

    public int ShareSlots { get; }

    /// <summary>Time to answer a teammate who wants to give up.</summary>
    public int TeamSurrenderTime { get; }

    /// <summary>After so long without its player a seat is played by the computer.</summary>
    public int TeamOfflineTime { get; }

    /// <summary>Rounds from one vote on giving up to the team's next.</summary>
    public int RoundsBetweenVotes { get; }

    /// <exception cref="InvalidDataException">The text is no mode file.</exception>
    public static ModeRules Parse(string json)
    {
        try
        {
            return new ModeRules(JsonNode.Parse(json)!.AsObject());
        }
        catch (Exception fault) when (fault is JsonException or NullReferenceException or InvalidOperationException or FormatException)
        {
            throw new InvalidDataException("The mode file is damaged or lacks a table; build the content again.", fault);
        }
    }

    public int BuildTimeOf(int round) => SpecialBuildTimes.TryGet(round, out var time) ? MatchClock.StepsOf(time) : BuildTime;

    public int GoldOf(int round) => SpecialGold.TryGet(round, out var gold) ? gold : GoldPerRound;

    static int Int(JsonNode node, string name) => node[name]?.GetValue<int>() ?? 0;

    static bool Flag(JsonNode node, string name) => node[name]?.GetValue<bool>() ?? false;

    static int Hundredths(JsonNode node, string name) => (int)((node[name]?.GetValue<decimal>() ?? 0) * 100);

    static int Steps(JsonNode node, string name) => MatchClock.StepsOf(Int(node, name));

    static int[] Numbers(JsonNode node) => [.. ByNumber(node).Select(entry => entry.Value!.GetValue<int>())];

    static IEnumerable<KeyValuePair<string, JsonNode?>> ByNumber(JsonNode node) =>
        node.AsObject().OrderBy(entry => int.Parse(entry.Key, CultureInfo.InvariantCulture));
}
