namespace Mirevo.Client.Battle;

/// <summary>How far the player has come, also outside the tutorial's match.</summary>
public partial class GuideManager
{
    public const string EnteredRecord = "FirstGuideView_Enter", AcceptedRecord = "FirstGuideView_Confirm",
        DeclinedRecord = "FirstGuideView_Cancel", CompleteRecord = "GuideComplete", LobbyRecord = "GuideOver_EnterHall";

    public const uint EnteredId = 1000, AcceptedId = 1001, DeclinedId = 1002, LobbyId = 1003;

    const string ProgressKey = "GuideProgressState", NoviceKey = "IsNovicePlayer", CompletedToken = "q3v8kz";

    static readonly string[] _firstGuideList = [EnteredRecord, AcceptedRecord, DeclinedRecord, CompleteRecord, LobbyRecord];

    /// <summary>The new player's progress in the tutorial.</summary>
    public enum GuideProgressState { None = 0, First = 1, Guiding = 2, Over = 3 }

    /// <summary>What the server remembers.</summary>
    public enum GuideComplete { None = 0, BattleComplete = 2, HallComplete = 4, AllComplete = 6 }

    /// <summary>Each player has preferences of their own.</summary>
    public static string GetGuideKey(string funcKey) => SelfPlayerInfo.HasInstance ? $"{SelfPlayerInfo.UserId}_{funcKey}" : funcKey;

    public static GuideProgressState GetGuideProgress() => GuideMgr.Instance.NewPlayerGuideFlag >= GuideComplete.BattleComplete
        ? GuideProgressState.Over : (GuideProgressState)Prefs.GetInt(GetGuideKey(ProgressKey));

    public static void SetGuideProgress(GuideProgressState state)
    {
        if (state == GuideProgressState.First)
        {
            Prefs.SetInt(GetGuideKey(NoviceKey), 1);
            PlatformBridge.Instance.FirebaseLogEvent(FirebaseEventNames.TutorialStart, "1");
        }
        if (state == GuideProgressState.Over && GetGuideProgress() != GuideProgressState.Over)
            ReportEnd();
        Prefs.SetInt(GetGuideKey(ProgressKey), (int)state);
    }

    /// <summary>True until a new player has come to the lobby for the first time.</summary>
    public static bool CheckIsNovice() => Prefs.GetInt(GetGuideKey(NoviceKey)) == 1;

    public static void ClearNoviceTag() => Prefs.SetInt(GetGuideKey(NoviceKey), 0);

    /// <summary>Tells the server of a step. Only for new players.</summary>
    public static void SendGuideNodeRecord(string key, GuideMgr.GuideState state)
    {
        if (CheckIsNovice())
            GuideMgr.Instance.SendGuideRecord(key, state);
    }

    static void ReportEnd()
    {
        if (CheckIsNovice())
        {
            PlatformBridge.Instance.TrackEvent(CompletedToken);
            PlatformBridge.Instance.FirebaseLogEvent(FirebaseEventNames.TutorialCompleted, "1");
        }
        SendGuideNodeRecord(CompleteRecord, GuideMgr.GuideState.Over);
        GuideMgr.Instance.ReqMarkPlayerGuide(GuideComplete.BattleComplete);
    }
}
