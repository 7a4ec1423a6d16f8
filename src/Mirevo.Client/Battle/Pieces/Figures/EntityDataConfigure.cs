namespace Mirevo.Client.Battle;

/// <summary>Gives a node the performer that its data asks for.</summary>
public class EntityDataConfigure : Component
{
    public EntityPerformerData? Configure;

    public EntityPerformer? CreatEntityPerformer() => AddEntityPerformer();

    public EntityPerformer? AddEntityPerformer()
    {
        if (Configure?.GetPerformarType() is not { IsAbstract: false } type)
            return null;
        return (Node.Get(type) ?? Node.Add(type)) as EntityPerformer;
    }
}
