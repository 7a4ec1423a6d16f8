namespace Mirevo.Client.Render;

/// <summary>Finds the attachment points of a figure.</summary>
public class ActorModelBinder : Component
{
    const string HudNodePath = "m_buff";

    /// <summary>Point above the head; null if the figure has none.</summary>
    public Node? HudNode => field ??= Below(Node, HudNodePath);

    static Node? Below(Node node, string name)
    {
        foreach (var child in node.Children)
        {
            var found = child.Name == name ? child : Below(child, name);
            if (found != null)
                return found;
        }
        return null;
    }
}
