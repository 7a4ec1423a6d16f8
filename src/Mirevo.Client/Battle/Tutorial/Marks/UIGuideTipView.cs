using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Frames a control and explains it in the tutorial.</summary>
public partial class UIGuideTipView : Component
{
    const float FrameTime = .6f, FadeTime = .2f, ShadeAlpha = .5f;

    public RectNode Rect_WelcomeWindow, Rect_TextWindow, Rect_PresenterWindow;
    public Text Text_WelcomeContent, Text_TextContent, Text_PresenterContent;

    /// <summary>Arrows that lead from the text to the frame, by <see cref="GuideTipViewData.GuideDirTipType"/>.</summary>
    public UIImageSwitch ImageSwitch_DirTip;

    /// <summary>Asks for a click.</summary>
    public Text Text_ClickScreen;

    /// <summary>The frame, by <see cref="GuideTipViewData.TipShape"/>.</summary>
    public UIImageSwitch ImageSwitch_Target;

    /// <summary>Darkens everything but the frame.</summary>
    public CanvasGroup SpriteRender_BG;

    /// <summary>Shows a player who hesitates what to do.</summary>
    public GuideHand Hand;

    /// <summary>The only one. Null outside the tutorial.</summary>
    public static UIGuideTipView? Instance { get; private set; }

    public GuideTipViewData? ViewData { get; private set; }

    public bool IsOpen { get; private set; }

    /// <summary>The match goes on meanwhile, and other tips may cover it.</summary>
    public bool IsWeakTip { get; private set; }

    RectNode? Words => ViewData?.GuideWindowType switch
    {
        GuideTipViewData.GuideWindow.TextTip => Rect_TextWindow,
        GuideTipViewData.GuideWindow.Presenter => Rect_PresenterWindow,
        _ => null,
    };

    /// <summary>Gives a control the size and the anchors of another one.</summary>
    public static void FreshRect(RectNode rect, RectNode target)
    {
        (rect.AnchorMin, rect.AnchorMax) = (target.AnchorMin, target.AnchorMax);
        rect.SizeDelta = target.SizeDelta;
    }

    /// <summary>Opens a tip. Ends when it can be read.</summary>
    public IEnumerator FreshView(GuideTipViewData viewData, bool isWeakTip)
    {
        if (IsOpen)
            CloseView();
        (IsOpen, IsWeakTip, ViewData) = (true, isWeakTip, viewData);
        Node.SetActive(true);
        SpriteRender_BG.Node.SetActive(!isWeakTip);
        SpriteRender_BG.Alpha = viewData.IsSkipAnim ? ShadeAlpha : 0;
        ShowFrame(viewData);
        if (!viewData.IsSkipAnim && !isWeakTip)
        {
            yield return Wait.Seconds(FrameTime);
            if (ViewData == viewData)
                Tween.Fade(SpriteRender_BG, ShadeAlpha, FadeTime);
            yield return Wait.Seconds(FadeTime);
            if (ViewData != viewData)
                yield break; // closed, or replaced
        }
        if (!isWeakTip)
            InputListenerManager.Instance.StopExplaining();
        ShowWords(viewData);
    }

    public void CloseView()
    {
        if (ViewData is not { IsRetainBlock: true })
            Node.SetActive(false);
        (IsOpen, IsWeakTip, ViewData) = (false, false, null);
        foreach (var part in (ReadOnlySpan<Node>)[ImageSwitch_Target.Node, Rect_WelcomeWindow, Rect_TextWindow,
            Rect_PresenterWindow, ImageSwitch_DirTip.Node, Text_ClickScreen.Node])
            part.SetActive(false);
        Hand.Hide();
    }

    protected override void HookWake()
    {
        Instance = this;
        CloseView();
    }

    protected override void HookDestroy() => Instance = null;

    protected override void HookLateUpdate()
    {
        if (ViewData is not { } data)
            return;
        if (data.Target is { } target && data.TargetShape != GuideTipViewData.TipShape.None)
        {
            ImageSwitch_Target.Node.SetActive(target.ActiveSelf);
            Surround(target);
        }
        if (Words is { ActiveSelf: true } words)
            Place(words, data);
    }

    void ShowFrame(GuideTipViewData data)
    {
        var isFramed = data is { TargetShape: not GuideTipViewData.TipShape.None, Target: not null };
        ImageSwitch_Target.Node.SetActive(isFramed);
        if (!isFramed)
            return;
        ImageSwitch_Target.SetImage((int)data.TargetShape);
        Surround(data.Target!);
        ImageSwitch_Target.Node.LocalScale = new Vector3(1.6f);
        Tween.Scale(ImageSwitch_Target.Node, 1, FrameTime);
    }

    void ShowWords(GuideTipViewData data)
    {
        var text = Localization.GetText(data.localContentKey ?? "");
        Text_ClickScreen.Node.SetActive(data.GuideWindowType is GuideTipViewData.GuideWindow.Welcome
            or GuideTipViewData.GuideWindow.TextTip);
        switch (data.GuideWindowType)
        {
            case GuideTipViewData.GuideWindow.Welcome: Show(Rect_WelcomeWindow, Text_WelcomeContent); break;
            case GuideTipViewData.GuideWindow.TextTip: Show(Rect_TextWindow, Text_TextContent); break;
            case GuideTipViewData.GuideWindow.Presenter:
                Show(Rect_PresenterWindow, Text_PresenterContent);
                Hand.Offer(data.PressTarget ?? ImageSwitch_Target.RectTrans, data.HandTarget);
                break;
        }

        void Show(RectNode window, Text content)
        {
            var width = content.Measure(text, float.PositiveInfinity).X;
            content.Content = width > data.TextContextWidth ? text : Utility.NonBreakingSpace(text);
            content.Node.GetOrAdd<LayoutElement>().PreferredWidth = Math.Min(width, data.TextContextWidth);
            window.SetActive(true);
            Layout.Now(window);
            window.LocalScale = new Vector3(.8f);
            Tween.Scale(window, 1, FadeTime).SetEase(Ease.OutBack);
        }
    }

    void Surround(RectNode target)
    {
        var frame = ImageSwitch_Target.RectTrans;
        frame.SetSize(target.Size);
        frame.Position = target.PointToWorld(new Vector3(target.Rect.Center, 0));
    }
}
