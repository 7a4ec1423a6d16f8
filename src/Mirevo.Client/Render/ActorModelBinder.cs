namespace Mirevo.Client.Render;

/// <summary>Finds the places of a figure where other things hang.</summary>
public class ActorModelBinder : Component
{
    const string HudNodePath = "m_buff";

    /// <summary>Over the head. Null for a figure without one.</summary>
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
