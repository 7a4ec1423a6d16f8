namespace Mirevo.Client.Battle;

public interface IEntityPerformerData
{
    /// <summary>The component that the data is for.</summary>
    Type GetPerformarType();

    string GetConfigPath(string objName);

    EntityPerformerData GetScriptableObject();
}
