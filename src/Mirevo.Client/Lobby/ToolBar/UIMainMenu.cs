namespace Mirevo.Client.Lobby;

/// <summary>The side menu with less common functions: news, mail, settings, help and logout.</summary>
[ResourceConfig(resKey)]
public partial class UIMainMenu : UIMenu<UIMainMenu>
{
    public const string resKey = "UI/Templates/Hall/HallMain/UIMainMenu";

    /// <summary>Delay and duration in seconds, and distance of the slide.</summary>
    public float moveDelay = .1f, moveDuration = .4f, offent = 800;

    public Curve goMoveCurve = Curve.Smooth(0, 0, 1, 1);

    /// <summary>The menu is sliding in or out.</summary>
    bool _isPlay;

    /// <summary>Closed while it still came in: it leaves once it has arrived.</summary>
    bool _isClosing;

    MoveType _moveType = MoveType.None;

    /// <summary>Hidden position, from which it slides in.</summary>
    Vector3 _vectorScr;

    [Authored] Node _closeBtn;

    /// <param name="parent">Parent node.</param>
    public static void OpenUI(Node parent)
    {
        if (!HasInstance && !HallState.Instance.Fsm.IsTransition)
            Create(resKey, useBundle: true, parent);
    }

    public void OnClose()
    {
        Sound("SideBar_RollBack");
        if (_moveType != MoveType.TOLeft)
            return;
        _isClosing = _isPlay;
        OnTweenMove(MoveType.Left);
    }

    /// <param name="moveType"><see cref="MoveType.TOLeft"/> slides in, <see cref="MoveType.Left"/> slides out and closes.</param>
    public void OnTweenMove(MoveType moveType)
    {
        if (_isPlay)
            return;
        _closeBtn.SetActive(moveType != MoveType.Left);
        _moveType = moveType;
        Node.LocalPosition = _vectorScr;
        _isPlay = true;
        UITweenMove.Play(Node, offent, moveDuration, moveDelay, LoopKind.Restart, moveType, playOnce: true,
            curve: goMoveCurve, action: OnArrived);
    }

    protected override void OnInitialize()
    {
        Sound("SideBar_RollOut");
        AdjustToContainer();
        _vectorScr = Node.LocalPosition;
        _closeBtn.SetActive(false);
        BindEntries();
    }

    protected override void OnVisable()
    {
        var mails = EmailDataMgr.Instance;
        Follow(UpdateEmailPoint, mails.DataGetAllEamilChangeDlg);
        foreach (var change in (Signal<ulong>[])[mails.DataAddEmailChangeDlg, mails.DataGetEmailChangeDlg, mails.DataRedEmailChangeDlg])
            When(change, UpdateEmailPoint);
        Follow(ActivityManager.Instance.SignInNtfDlg, UpdateGiftPoint);
        OnTweenMove(MoveType.TOLeft);
    }

    static void Sound(string name)
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.PlaySound("Sound/UI:" + name, AudioGroupType.Effect);
    }

    void OnArrived()
    {
        _isPlay = false;
        if (_moveType == MoveType.Left)
            Close();
        else if (_isClosing)
            OnTweenMove(MoveType.Left);
    }
}
