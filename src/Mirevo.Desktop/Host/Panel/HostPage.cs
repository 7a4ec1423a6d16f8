using Mirevo.Client.Framework;

namespace Mirevo.Desktop;

/// <summary>One page of the host's panel. Its template brings the controls.</summary>
abstract class HostPage
{
    /// <summary>Below "UI/Templates/Host".</summary>
    public abstract string Template { get; }

    /// <summary>Key of the text on the ribbon.</summary>
    public abstract string Title { get; }

    /// <summary>Marked in the menu. Null for a page that must be answered before any other.</summary>
    public abstract string? MenuButton { get; }

    protected HostPanel Panel { get; private set; } = null!;

    protected UILink Controls { get; private set; } = null!;

    public void Show(HostPanel panel, UILink controls)
    {
        (Panel, Controls) = (panel, controls);
        Fill();
    }

    /// <summary>In every frame while the page shows.</summary>
    public virtual void Update() { }

    /// <summary>The player has closed the panel without an answer.</summary>
    public virtual void Dismiss() { }

    protected abstract void Fill();

    protected void SetText(string name, string text) => Controls.Get<Engine.Text>(name)!.Content = text;

    protected void SetVisible(string name, bool visible) => Controls.Get(name)!.SetActive(visible);
}
