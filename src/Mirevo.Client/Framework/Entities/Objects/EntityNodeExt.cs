namespace Mirevo.Client.Framework;

static class EntityNodeExt
{
    /// <summary>Fills the list with all components the node's entity will get: all except the link between node and entity.</summary>
    public static void GetEntityComponents(this Node node, List<Component> components)
    {
        components.Clear();
        node.GetAll(components);
        components.RemoveAll(static component => component is SceneObjectEntityEx);
    }
}
