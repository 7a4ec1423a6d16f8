namespace Mirevo.Client.Battle;

/// <summary>What is framed, and what is said about it.</summary>
[Authored]
public class GuideTipViewData
{
    /// <summary>Where the text stands. Without it, on the side of the frame that has more room.</summary>
    public RectNode? RectWindowTarget;

    /// <summary>What is framed.</summary>
    public RectNode? Target;

    /// <summary>Where a hand leads what is framed, once the player hesitates. Without it, the hand presses the frame.</summary>
    public RectNode? HandTarget;

    /// <summary>What the hand presses, if several things are framed.</summary>
    public RectNode? PressTarget;

    /// <summary>The background stays when the tip closes.</summary>
    public bool IsRetainBlock;

    public bool IsSkipAnim;
    public GuideWindow GuideWindowType;
    public TipShape TargetShape = TipShape.None;
    public GuideDirTipType FitDir;

    /// <summary>Of the arrow, from the text.</summary>
    public Vector3 FitDirOffset;

    public float TextContextWidth = 515;
    public Vector2 TextContextPivot = new(.5f, 1);

    /// <summary>Key of the text.</summary>
    public string? localContentKey;

    /// <summary>Welcome and TextTip end with a click anywhere; Presenter asks for something to be done.</summary>
    public enum GuideWindow { None = -1, Welcome, TextTip, Presenter }

    public enum TipShape { None = -1, Box, Circular }

    public enum GuideDirTipType { Left, Right, Top, Base }
}
