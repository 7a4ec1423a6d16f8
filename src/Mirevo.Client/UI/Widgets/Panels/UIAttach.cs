namespace Mirevo.Client.UI;

/// <summary>
/// Base of side panels: pages within a window, selected by its tabs. Each class has an id in <see cref="AttachTab"/> and names its
/// template. If that isn't enough to make it, a static <c>OpenUI(Node)</c> creates the panel below a node.
/// </summary>
public class UIAttach : TemplateInstance<UIAttach>
{
    /// <summary>The server has sent other rows of what panels may show.</summary>
    public static readonly Signal TablesChanged = new();

    /// <summary>Time of the last opening, in real seconds.</summary>
    [NotAuthored] public float showTime;

    /// <summary>Its number in <see cref="AttachTab"/>.</summary>
    public virtual uint param => AttachPanels.TabOf(GetType());

    /// <summary>Shows the panel's rules. If null, the window hides its rules button.</summary>
    public virtual Action? ShowRuleClick => null;

    public bool IsShow => Node.ActiveInTree;

    /// <summary>Called whenever the window switches to this panel.</summary>
    public virtual void InitUI(object? arg = null) { }

    /// <summary>Called when the activity tables have changed.</summary>
    public virtual void ReloadUI() { }

    public void Open()
    {
        Node.SetActive(true);
        showTime = (float)Time.Real;
    }

    public void Close() => Node.SetActive(false);

    public bool Compare(int param) => this.param == param;

    protected override void AfterTemplateWake()
    {
        base.AfterTemplateWake();
        When(TablesChanged, ReloadUI);
    }
}
