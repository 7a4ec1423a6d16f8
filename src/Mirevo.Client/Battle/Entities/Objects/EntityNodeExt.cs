namespace Mirevo.Client.Battle;

static class EntityNodeExt
{
    /// <summary>Fills the list with the components that an entity of the node gets: all but the link between node and entity.</summary>
    public static void GetEntityComponents(this Node node, List<Component> components)
    {
        components.Clear();
        node.GetAll(components);
        components.RemoveAll(static component => component is SceneObjectEntityEx);
    }
}
