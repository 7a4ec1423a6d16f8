namespace Mirevo.Client.Lobby;

/// <summary>Asks new players whether they want to start with the tutorial. Editions that don't ask start it at once.</summary>
[ResourceConfig("UI/Templates/Guide/UIFirstGuideCheckView"), Until(Stay.Screen)]
public class UIFirstGuideCheckView : UIMenu<UIFirstGuideCheckView>
{
    public Node Rect_EnterGuide;
    public Button Button_Enter, Button_Leave;

    /// <summary>The player's own figure stands here.</summary>
    public Node StandPoint;

    CRoleObject? _avatar;
    bool _isEnterGuide;

    public enum ViewType { None, EnterGuide, HallTip }

    public static void FreshView(ViewType type)
    {
        if (type == ViewType.HallTip)
        {
            Report(GuideManager.LobbyRecord, GuideManager.LobbyId);
            GuideManager.ClearNoviceTag();
        }
        else if (type == ViewType.EnterGuide)
        {
            ShowPopup();
            Instance?.Ask();
        }
    }

    public static void CloseView() => DestroyInstance();

    /// <summary>Starts the tutorial's match.</summary>
    public void OnEnterGuide()
    {
        if (_isEnterGuide)
            return;
        _isEnterGuide = true;
        Report(GuideManager.AcceptedRecord, GuideManager.AcceptedId);
        GoOn(GuideManager.GuideProgressState.Guiding);
    }

    public void OnLeave()
    {
        Report(GuideManager.DeclinedRecord, GuideManager.DeclinedId);
        ModeMgr.Instance.SetCurrentMode(PVPMODE.Mirevo);
        GoOn(GuideManager.GuideProgressState.Over);
    }

    protected override void OnInitialize()
    {
        Rect_EnterGuide.SetActive(false);
        Button_Enter.OnClick.Add(OnEnterGuide);
        Button_Leave.OnClick.Add(OnLeave);
    }

    protected override void OnUninitialize() => _avatar?.Dispose();

    void Ask()
    {
        Report(GuideManager.EnteredRecord, GuideManager.EnteredId);
        if (!HallConnector.TagPackageCheckSkip && GlobalConfig.Instance.GetChannelConfig() is not { FirstGuide: true })
        {
            OnEnterGuide();
            return;
        }
        Rect_EnterGuide.SetActive(true);
        _avatar ??= CRoleObject.Create(SelfPlayerInfo.PlayerInfo, StandPoint);
    }

    static void GoOn(GuideManager.GuideProgressState progress)
    {
        GuideManager.SetGuideProgress(progress);
        CloseView();
        HallState.Instance.EnterDefaultState();
    }

    static void Report(string name, uint id) => GuideMgr.Instance.SendGuideRecord(name, id, GuideMgr.GuideState.Over);
}
