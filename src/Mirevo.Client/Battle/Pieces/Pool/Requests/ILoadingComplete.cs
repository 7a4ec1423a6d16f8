namespace Mirevo.Client.Battle;

/// <summary>Takes objects that entities have asked for.</summary>
public interface ILoadingComplete
{
    /// <summary>The object is there, but not yet its entity.</summary>
    void OnLoadComplete(Node loadedObject);

    /// <param name="attachEntity">Has asked for it.</param>
    void OnCreateComplete(Entity resEntity, Entity attachEntity);
}
