namespace Mirevo.Client.Framework;

/// <summary>
/// Base of the side panels: pages inside a window that change with its tabs. Each class has a number in <see cref="AttachTab"/> and a
/// static <c>OpenUI(Node)</c> that makes the panel below a node; its template is named like the class.
/// </summary>
public class UIAttach : TemplateInstance<UIAttach>
{
    /// <summary>When it was last opened, in real seconds.</summary>
    [NotAuthored] public float showTime;

    /// <summary>Its number in <see cref="AttachTab"/>.</summary>
    public virtual uint param => AttachTab.None;

    /// <summary>Shows its rules; null hides the rules button of the window.</summary>
    public virtual Action? ShowRuleClick => null;

    public bool IsShow => Node.ActiveInTree;

    /// <summary>Each time the window turns to it.</summary>
    public virtual void InitUI(object? arg = null) { }

    /// <summary>The tables of activities have changed.</summary>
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
        ActivityManager.Instance.ReloadTableData += ReloadUI;
    }

    protected override void BeforeTemplateDestroy()
    {
        if (ActivityManager.HasInstance)
            ActivityManager.Instance.ReloadTableData -= ReloadUI;
        base.BeforeTemplateDestroy();
    }
}
