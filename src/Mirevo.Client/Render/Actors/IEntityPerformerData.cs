namespace Mirevo.Client.Render;

public interface IEntityPerformerData
{
    /// <summary>The component that the data is for.</summary>
    Type GetPerformarType();

    string GetConfigPath(string objName);

    EntityPerformerData GetScriptableObject();
}
