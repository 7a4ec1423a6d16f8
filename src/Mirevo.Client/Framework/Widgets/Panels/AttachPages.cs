namespace Mirevo.Client.Framework;

/// <summary>The side panels of one window, of which one is seen. They stay once they have been opened.</summary>
/// <param name="parent">Where they are made.</param>
public class AttachPages(Node parent)
{
    readonly Dictionary<uint, UIAttach> made = [];

    public UIAttach? Current { get; private set; }

    /// <summary>Whether the panel is built.</summary>
    /// <param name="tab">A number in <see cref="AttachTab"/>.</param>
    public static bool Exists(uint tab) => AttachPanels.Exists(AttachPanels.NameOf(tab));

    /// <param name="isNew">It has just been made.</param>
    /// <returns>Null when the panel can't be made: the present one stays.</returns>
    public UIAttach? Turn(uint tab, out bool isNew)
    {
        isNew = !made.TryGetValue(tab, out var page);
        if (page == null)
        {
            if (!Exists(tab) || AttachPanels.Open(AttachPanels.Find("", AttachPanels.NameOf(tab)), parent) is not { } opened)
                return null;
            made[tab] = page = opened;
        }
        if (!ReferenceEquals(page, Current))
            Current?.Close();
        Current = page;
        page.Open();
        return page;
    }
}
