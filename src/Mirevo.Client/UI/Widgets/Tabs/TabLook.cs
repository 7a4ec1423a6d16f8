namespace Mirevo.Client.UI;

static class TabLook
{
    /// <summary>Shows one of two sets of nodes. Ignores empty entries.</summary>
    public static void Show(Node?[] active, Node?[] other, bool isActive)
    {
        foreach (var node in active)
            node?.SetActive(isActive);
        foreach (var node in other)
            node?.SetActive(!isActive);
    }
}
