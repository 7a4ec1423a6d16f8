namespace Mirevo.Client.UI;

/// <summary>The side panels of a window, one of which is visible. Opened panels are kept.</summary>
/// <param name="parent">Parent of the panels.</param>
public class AttachPages(Node parent)
{
    readonly Dictionary<uint, UIAttach> _made = [];

    public UIAttach? Current { get; private set; }

    /// <summary>Whether there is a class for this panel.</summary>
    /// <param name="tab">A number in <see cref="AttachTab"/>.</param>
    public static bool Exists(uint tab) => AttachPanels.Exists(AttachPanels.NameOf(tab));

    /// <param name="isNew">Whether it was just created.</param>
    /// <returns>Null if the panel can't be created. The current one then stays visible.</returns>
    public UIAttach? Turn(uint tab, out bool isNew)
    {
        isNew = !_made.TryGetValue(tab, out var page);
        if (page == null)
        {
            if (!Exists(tab) || AttachPanels.Open(AttachPanels.Find("", AttachPanels.NameOf(tab)), parent) is not { } opened)
                return null;
            _made[tab] = page = opened;
        }
        if (!ReferenceEquals(page, Current))
            Current?.Close();
        Current = page;
        page.Open();
        return page;
    }
}
