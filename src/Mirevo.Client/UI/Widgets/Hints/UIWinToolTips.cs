namespace Mirevo.Client.UI;

/// <summary>Announces a win streak with a text and a number, in one of several styles with their own animations.</summary>
public class UIWinToolTips : Component
{
    // by look
    public TextGraphic?[] TipsTxt = [], WinNumTxt = [];
    public Animator?[] SubAnims = [];
    public RectNode?[] WinTools = [];

    [Optional] public Canvas? ToolCanvas;

    /// <summary>Allows the caller to shift the look.</summary>
    public bool IsOffect;

    Animator? _curAnim;
    Canvas? _unsortedCanvas;
    bool _closeCanvas = true;
    float[] _shifts = [];

    /// <summary>An announcement in a player's style.</summary>
    public static Node? GetWinToolTips(string res, Node parentNode) =>
        SceneObjectPoolMgr.Alloc("UI/Templates/Battle/WinToolTips/" + res, parentNode);

    /// <param name="value">Index of the look. Higher numbers use the last one.</param>
    /// <param name="openCanvas">Gives the canvas its own sorting order.</param>
    /// <param name="autoAdjust">Stretches the look to the full width.</param>
    public void Init(string txt, int round, int value, bool openCanvas = true, bool autoAdjust = false, float xOffect = 0)
    {
        _closeCanvas = openCanvas;
        var style = Math.Clamp(value, 0, Math.Max(0, SubAnims.Length - 1));
        if (style < TipsTxt.Length && style < WinNumTxt.Length && TipsTxt[style] is { } text)
        {
            text.Content = txt;
            _unsortedCanvas = text.Get<Canvas>();
            if (WinNumTxt[style] is { } number)
                number.Content = $"{round}";
        }
        for (var i = 0; i < SubAnims.Length; i++)
        {
            if (SubAnims[i] is not { } anim)
                continue;
            if (i == style)
            {
                Place(i, autoAdjust, xOffect);
                _curAnim = anim;
            }
            anim.Node.SetActive(i == style);
        }
    }

    protected override void HookEnable()
    {
        if (_curAnim != null)
            AnimatorUtil.DoPlay(_curAnim, NameHash.First);
    }

    protected override void HookUpdate()
    {
        if (ToolCanvas != null)
            ToolCanvas.OverrideSorting = _closeCanvas;
    }

    /// <summary>Sets the order here, because the canvas is only part of its window by now.</summary>
    protected override void HookBeforeDraw()
    {
        if (_unsortedCanvas == null)
            return;
        _unsortedCanvas.SortLayer = "UI";
        _unsortedCanvas = null;
    }

    void Place(int style, bool autoAdjust, float xOffect)
    {
        if (style >= WinTools.Length || WinTools[style] is not { } look)
            return;
        if (_shifts.Length != WinTools.Length)
            _shifts = new float[WinTools.Length];
        look.AnchoredPosition -= new Vector2(_shifts[style], 0); // undoes the last shift
        _shifts[style] = IsOffect ? xOffect : 0;
        if (autoAdjust)
            (look.OffsetMin, look.OffsetMax) = (look.OffsetMin with { X = 0 }, look.OffsetMax with { X = 0 });
        look.AnchoredPosition += new Vector2(_shifts[style], 0);
    }
}
