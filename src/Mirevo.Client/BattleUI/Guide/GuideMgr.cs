namespace Mirevo.Client.BattleUI;

/// <summary>Tells the server how far a new player has come.</summary>
[AutoCreateSingleton]
public class GuideMgr : Singleton<GuideMgr>
{
    /// <summary>0 none, 2 after the first battle, 4 after the lobby, 6 after everything.</summary>
    public uint NewPlayerGuideFlag { get; set; }

    /// <summary>When the mark was set, in seconds of the server.</summary>
    public long NewPlayerGuideTime { get; set; }

    /// <summary>Steps of the lesson wait to be reported.</summary>
    [Pending]
    public bool IsExitGuideCache => false;

    [Pending]
    public void StartUpdateRoutine(bool isStart) { }
}
