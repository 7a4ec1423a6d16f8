using System.Collections;

namespace Mirevo.Client.Social;

/// <summary>The marquee, which shows a message once, from right to left. Opened by the chat's queue for each message.</summary>
[ResourceConfig("UI/Templates/Common/UIMarquee")]
[Until(Stay.Login)]
public class UIMarquee : UIMenu<UIMarquee>
{
    const float HallWidth = 460, Pause = .25f;
    const int HallOrder = 1, HallOrderInFront = 9;

    /// <summary>True in battles with a stake, where the strip has a different position.</summary>
    public static bool BattleIsFobbles;

    /// <summary>Start and end position of the text.</summary>
    public RectNode StartPos, EndPos;

    /// <summary>Positions of the strip.</summary>
    public RectNode HallMainPos, BattleNormal, BattleFobbles;

    public RectNode MarqueeTrans;
    public TextGraphic TxtMsg;
    public CanvasGroup Group;

    /// <summary>Units per second.</summary>
    public int MoveSpeed = 50;

    MarqueeData _data;
    Routine? _show;
    bool _isFade;

    /// <summary>True while it is visible.</summary>
    public static bool IsShow => HasInstance && !Instance._isFade;

    /// <summary>Replaces the current text.</summary>
    public static void Open(MarqueeData? data)
    {
        if (!HasInstance)
            CreateInstance();
        if (HasInstance)
            Instance.Init(data);
    }

    public static void Hide() => DestroyInstance();

    public void Init(MarqueeData? data)
    {
        Place(HallOrder);
        MarqueeTrans.SetActive(!OnlineState.InLesson); // don't disturb the tutorial
        if (data is null)
        {
            Close();
            return;
        }
        (_data, _isFade) = (data, false); // the last message may still be fading away with the screen that it ran over
        Fade(1, 0);
        StopRoutine(_show);
        _show = StartRoutine(Show());
    }

    /// <summary>Call this after the screen behind it has changed.</summary>
    public void RefreshPos() => Place(HallOrderInFront);

    public void FadeIn()
    {
        SetAlpha(0);
        Fade(1, 0);
        RefreshPos();
        _isFade = false;
    }

    /// <summary>Hides the marquee while its message keeps running.</summary>
    public void FadeOut()
    {
        Fade(0, 0);
        _isFade = true;
    }

    public void Fade(float destVal, float time)
    {
        Tween.KillAll(Group);
        Tween.Fade(Group, destVal, time);
    }

    public void SetAlpha(float alpha) => Group.Alpha = alpha;

    public bool IsFade() => _isFade;

    protected override void OnInitialize()
    {
        When(ChatMgr.Instance.MarqueesEndedDlg, Close);
        When(Localization.DataChgDlg, () => Init(_data)); // begins again, in the new language
    }

    /// <summary>Tells the queue that it doesn't have to wait any longer.</summary>
    protected override void OnUninitialize() => ChatMgr.Instance.IsMarqueeShowing = false;

    void Place(int hallOrder)
    {
        var isInBattle = OnlineState.InMatch;
        if (!isInBattle && CanvasList is [{ } canvas, ..])
            canvas.SortOrder = hallOrder;
        var anchor = !isInBattle ? HallMainPos : BattleIsFobbles ? BattleFobbles : BattleNormal;
        MarqueeTrans.SetParent(anchor, keepWorld: false);
        MarqueeTrans.AnchoredPosition = Vector2.Zero;
        MarqueeTrans.SetSize(Axis.Horizontal, isInBattle ? anchor.Size.X : HallWidth);
    }

    IEnumerator Show()
    {
        yield return null;
        yield return null;
        var text = TxtMsg.RectNode;
        Tween.KillAll(text);
        TxtMsg.Content = _data.Flag > 0 ? Localization.GetText(_data.ShowContent) : _data.ShowContent;
        TxtMsg.FitWidth();
        text.Position = StartPos.Position;

        var way = text.Size.X + MathF.Abs(StartPos.LocalPosition.X - EndPos.LocalPosition.X);
        var time = way / MoveSpeed;
        Tween.MoveLocalX(text, text.LocalPosition.X - way, time).SetEase(Ease.Linear);
        yield return Wait.Seconds(time);
        ChatMgr.Instance.IsMarqueeShowing = false;
        yield return Wait.Seconds(Pause);
        Close();
    }
}
