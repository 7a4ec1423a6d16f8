namespace Mirevo.Client.UI;

/// <summary>A toast: a short text on top of everything else that disappears after a moment. A new one replaces it.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupTips"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIPopupTips : UIMenu<UIPopupTips>
{
    const float FadeInTime = .2f, FadeOutTime = .5f;

    /// <summary>Who reads needs a moment to begin, then a second for so many units of text, be they letters or signs.</summary>
    const float TimeToSee = 1, ReadingSpeed = 200;

    /// <summary>Distance from the lower edge of a page.</summary>
    const float AboveEdge = 16;

    const string OptimisticSound = "Sound/UI:systemhintoptimistic", NegativeSound = "Sound/UI:systemhintnegative";

    /// <summary>Default time to show a text, in seconds. Long ones stay until they can have been read.</summary>
    public float HideTime = 2;

    /// <summary>Wider texts wrap.</summary>
    public int TextMaxWidth = 1100;

    public CanvasGroup Group;
    public RowLayout TxtLayout;
    public LayoutElement LE;

    /// <summary>One for each <see cref="bgType"/>.</summary>
    public BgClass[] bgmeta = [];

    public Image Bg;
    public Text Msg;

    Vector2 _place;

    float ReadingTime => TimeToSee + Utility.GetTextLength(Msg.Content, Msg) / ReadingSpeed;

    /// <summary>Units that a screen needs above the toasts. One that is visible moves along.</summary>
    public static float RoomAbove
    {
        get;
        set
        {
            field = value;
            if (HasInstance)
                Instance.MakeRoom();
        }
    }

    public enum bgType
    {
        ellipse = 0,
        twolines = 1,
    }

    /// <param name="tips">The text itself, not a key.</param>
    /// <param name="hideTime">Seconds before it fades; 0 or less uses the default.</param>
    /// <param name="tt">Ignored: all types look the same.</param>
    public static void Show(string? tips, float hideTime = 0, eTipsType tt = eTipsType.Nothing,
        bool positiveFeedbackAudio = false, bool negativeFeedbackAudio = false, bgType bgtype = bgType.ellipse)
    {
        if (Instance is not { } toast)
        {
            Log.Info($"Message without a window: {tips}");
            return;
        }
        toast.Fill(tips ?? "", bgtype);
        if (positiveFeedbackAudio || negativeFeedbackAudio)
            Play(positiveFeedbackAudio ? OptimisticSound : NegativeSound);
        toast.Appear(hideTime > 0 ? hideTime : Math.Max(toast.HideTime, toast.ReadingTime));
    }

    /// <param name="tipsKey">Text key.</param>
    /// <inheritdoc cref="Show"/>
    public static void ShowLocalized(string tipsKey, float hideTime = 0, eTipsType tipsType = eTipsType.Nothing,
        bool positiveFeedbackAudio = false, bool negativeFeedbackAudio = false, bgType bgtype = bgType.ellipse) =>
        Show(Localization.GetText(tipsKey, true), hideTime, tipsType, positiveFeedbackAudio, negativeFeedbackAudio, bgtype);

    /// <summary>Tells the player that the server didn't answer.</summary>
    public static void ShowTimeOut(string key = "Common_TimeOut") => ShowLocalized(key);

    /// <summary>Hides it immediately, without fading.</summary>
    public static void Hide() => DestroyInstance();

    public void OnClickHide() => Hide();

    protected override void OnInitialize()
    {
        Node.Position = Vector3.Zero;
        _place = Bg.RectNode.AnchoredPosition;
        Follow(FullPage.Changed, MakeRoom);
    }

    void Fill(string tips, bgType bgtype)
    {
        var look = bgmeta[(int)bgtype];
        Bg.Sprite = look.bgSprites;
        LE.MinWidth = look.bgMinWidth;
        Msg.Content = tips;
        LE.PreferredWidth = Math.Min(Utility.GetTextLength(tips, Msg) + TxtLayout.Padding.Left + TxtLayout.Padding.Right, TextMaxWidth);
    }

    void Appear(float seconds)
    {
        Node.SetActive(true);
        foreach (var canvas in CanvasList)
            if (canvas != null)
                canvas.Mode = CanvasMode.Overlay; // on top of everything drawn by cameras
        MakeRoom();
        CancelCalls();
        Tween.KillAll(Group);
        Group.Alpha = 0;
        Tween.Fade(Group, 1, FadeInTime);
        CallLater(FadeOut, seconds);
    }

    /// <summary>
    /// At the top, or on full pages at the bottom, as it would cover the line that it is about. If there is something to press, it goes
    /// to the other side.
    /// </summary>
    void MakeRoom()
    {
        Layout.Now(Bg.RectNode);
        var isLow = FullPage.IsShown;
        Put(isLow);
        if (CoveredControls.Below(Bg.RectNode) is not (> 0 and var covered))
            return;
        Put(!isLow);
        if (CoveredControls.Below(Bg.RectNode) >= covered)
            Put(isLow);
    }

    void Put(bool isLow)
    {
        var edge = new Vector2(.5f, isLow ? 0 : 1);
        var body = Bg.RectNode;
        (body.AnchorMin, body.AnchorMax, body.Pivot) = (edge, edge, edge);
        body.AnchoredPosition = isLow ? new Vector2(0, AboveEdge) : _place - new Vector2(0, RoomAbove);
    }

    void FadeOut()
    {
        Tween.KillAll(Group);
        Tween.Fade(Group, 0, FadeOutTime);
        CallLater(Close, FadeOutTime);
    }

    static void Play(string sound)
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.PlaySound(sound, 1, AudioGroupType.Effect);
    }

    /// <summary>A background for the text.</summary>
    [Authored]
    public class BgClass
    {
        public Sprite bgSprites;
        public int bgMinWidth;
    }
}
