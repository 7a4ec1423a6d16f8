namespace Mirevo.Client.Economy;

/// <summary>The battle pass.</summary>
[AutoCreateSingleton]
public class BattlePassportMgr : Singleton<BattlePassportMgr>
{
    /// <summary>Number of the pass that runs now.</summary>
    [Pending]
    public uint Period => 0;
}
