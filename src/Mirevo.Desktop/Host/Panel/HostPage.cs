namespace Mirevo.Desktop;

/// <summary>A page of the host's panel. The controls come from its template.</summary>
abstract class HostPage
{
    /// <summary>Name of the template below "UI/Templates/Host".</summary>
    public abstract string Template { get; }

    /// <summary>Key of the title.</summary>
    public abstract string Title { get; }

    /// <summary>Menu button to highlight. Null for a page that must be answered before opening another.</summary>
    public abstract string? MenuButton { get; }

    /// <summary>Something would be lost if the page closed by itself.</summary>
    public virtual bool IsInUse => MenuButton == null;

    protected HostPanel Panel { get; private set; } = null!;

    protected UILink Controls { get; private set; } = null!;

    public void Show(HostPanel panel, UILink controls)
    {
        (Panel, Controls) = (panel, controls);
        Fill();
    }

    /// <summary>Called when the player closes the panel without answering.</summary>
    public virtual void Dismiss() { }

    protected abstract void Fill();

    protected void SetText(string name, string text) => Controls.Get<Engine.Text>(name)!.Content = text;

    protected void SetVisible(string name, bool visible) => Controls.Get(name)!.SetActive(visible);
}
