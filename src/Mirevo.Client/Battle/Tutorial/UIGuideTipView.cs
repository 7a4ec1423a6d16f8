namespace Mirevo.Client.Battle;

/// <summary>Frames a control and explains it in the tutorial.</summary>
[Pending]
public class UIGuideTipView : Component
{
    /// <summary>The only one. Null outside the tutorial.</summary>
    public static UIGuideTipView? Instance => null;

    public bool IsOpen => false;

    /// <summary>The match goes on meanwhile.</summary>
    public bool IsWeakTip => false;

    public void CloseView() { }
}
