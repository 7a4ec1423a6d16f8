namespace Mirevo.Client.Battle;

/// <summary>A scene that belongs to an entity.</summary>
public class ScenePerformer
{
    string __currentSceneName = "";

    public void Reset(string resName, bool isLoadScene)
    {
        if (!isLoadScene) return;
        EngineResLoader.LoadSceneAsync(resName, SceneMode.Additive, null);
        __currentSceneName = resName;
    }

    public void Destroy()
    {
        if (__currentSceneName != "") EngineResLoader.UnloadScene(__currentSceneName);
        __currentSceneName = "";
    }
}
