/*
 * Opens the naming window for a new player and keeps the random names ready for as long as the
 * state lasts. Entering also resets the guide's progress and reports the start of naming; leaving
 * removes window and names and reports the end.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A new player chooses a name.</summary>
public class HallSetUserNameState : THallState<HallSetUserNameState>
{
    static readonly Dictionary<string, string> _nothing = [];

    public override void OnEnterState(object? arg)
    {
        UIPopupChangeLanguage.DestroyInstance();
        UIHallSetUserName.ShowPopup();
        RandomRoleName.InitRandomName();
        GuideManager.SetGuideProgress(GuideManager.GuideProgressState.None);
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.FirstSetName, _nothing);
    }

    public override void OnLeaveState()
    {
        UIHallSetUserName.DestroyInstance();
        RandomRoleName.ClearRandomName();
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.FirstSetNameEnd, _nothing);
    }
}
