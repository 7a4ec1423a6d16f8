using System.Globalization;

namespace Mirevo.Client.Lobby;

/// <summary>The main screen of the lobby.</summary>
public partial class HallMainState : AnimatedHallState<HallMainState, UIHallMain>
{
    Routine? _routine;

    public HallMainState() => OnlineState.IsAt[(int)Place.MainScreen] = static () => IsInstanceActive;

    protected override string[] FadeIn { get; } = ["FadeIn"];

    protected override string[] FadeOut { get; } = ["FadeOut"];

    public override void OnEnterState(object? arg)
    {
        UIMenuManager.Close(Stay.Page); // first: it forgets which page the player's window shows next
        UIHallCombatSettlement.ShowUI(SelfPlayerInfo.PlayerInfo, PvpStatusManager.Instance.pvpCombatSettlement);
        ModeMgr.Instance.CheckPvpTypeValidity();
        if (UIMarquee.HasInstance && UIMarquee.Instance.IsFade())
            UIMarquee.Instance.FadeIn();
        RecordMgr.Instance.SetRemoveTag(eRecordName.HallMain, false);
        Scheduler.Instance.StartRoutine(ShowHallMainTips(), ref _routine);
        SpectatorMgr.CreateInstance();
        Pace.Relax();
        StartLog.End("lobby");
    }

    public override void OnLeaveState()
    {
        Scheduler.Instance.StopRoutine(ref _routine);
        PopupManager.Instance.Stop();
        if (UIMarquee.HasInstance)
            UIMarquee.Instance.FadeOut();
        RecordMgr.Instance.RemoveRecord(eRecordName.HallMain);
        ReportDelays();
        UIToolBar.IsVisable = false;
        UIMenuManager.Close(Stay.Screen);
    }

    /// <summary>A result covers the screen before the player has seen it. It goes without a farewell then.</summary>
    public override void LeaveProcessTrigger()
    {
        if (PvpStatusManager.Instance.pvpCombatSettlement == null)
            base.LeaveProcessTrigger();
        else
            TransitionStatus = eFsmStateTransition.Accomplish;
    }

    /// <summary>Reports the latency to the lobby server.</summary>
    static void ReportDelays()
    {
        var link = HallConnector.Instance.Network;
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.HallNetStatus, new Dictionary<string, string>
        {
            ["Average"] = link.AverageDelayMs.ToString(CultureInfo.InvariantCulture),
            ["Max"] = link.MaxDelayMs.ToString(CultureInfo.InvariantCulture),
            ["Min"] = link.MinDelayMs.ToString(CultureInfo.InvariantCulture),
            ["IpPort"] = $"{link.ServerAddr.Url}:{link.ServerAddr.Port}",
        });
    }
}
