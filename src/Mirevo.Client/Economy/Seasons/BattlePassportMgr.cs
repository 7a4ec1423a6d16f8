namespace Mirevo.Client.Economy;

/// <summary>The battle pass.</summary>
[AutoCreateSingleton]
public class BattlePassportMgr : Singleton<BattlePassportMgr>
{
    /// <summary>Number of the pass that runs now.</summary>
    [Pending]
    public uint Period => 0;

    [Pending]
    public uint CurLv => 0;

    /// <param name="isSelf">Takes the player's own stars in place of <paramref name="curStar"/>.</param>
    [Pending]
    public uint GetPassportStarByLv(uint lv, uint curStar, bool isSelf) => curStar;

    [Pending]
    public PassportData? GetBattlePassportDataByTypeID(uint typeId) => null;

    /// <summary>A pass runs now.</summary>
    [Pending]
    public bool IsValid => false;

    [Pending]
    public bool IsBoughtHighPassport => false;

    /// <summary>Stars towards the next level, and how many it takes.</summary>
    [Pending]
    public (int Stars, int Needed) CurLvProgress => (0, 0);

    /// <summary>What new levels have given and nobody has shown yet.</summary>
    public readonly List<Award> passportLevelAwards = [];

    /// <summary>The pass may introduce itself once more. Each answer counts.</summary>
    [Pending]
    public bool IsFirst => false;

    /// <summary>The pass ends soon and has something left for the player.</summary>
    [Pending]
    public bool IsCanShowPassportEnd => false;

    /// <summary>Counts a view.</summary>
    /// <param name="source">Where the player came from.</param>
    [Pending]
    public void SendPassportQuorrEvent(PassportEventViewType view, PassportEventViewType source) { }
}
