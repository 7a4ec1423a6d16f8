namespace Mirevo.Client.Battle;

[Authored]
public class EntityPerformerData : IEntityPerformerData
{
    public virtual EntityPerformerData GetScriptableObject() => this;

    public virtual Type GetPerformarType() => typeof(EntityPerformer);

    public virtual string GetConfigPath(string objName) => "";
}
