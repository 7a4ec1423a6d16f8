/*
 * Loads a scene in addition to those already there with Reset, and remembers its name so that
 * Destroy can unload it.
 */
namespace Mirevo.Client.Battle;

/// <summary>A scene that belongs to an entity.</summary>
public class ScenePerformer
{
    string _currentSceneName = "";

    public void Reset(string resName, bool isLoadScene)
    {
        if (!isLoadScene)
            return;
        EngineResLoader.LoadSceneAsync(resName, SceneMode.Additive, null);
        _currentSceneName = resName;
    }

    public void Destroy()
    {
        if (_currentSceneName != "")
            EngineResLoader.UnloadScene(_currentSceneName);
        // Forgetting the name makes a second Destroy do nothing.
        _currentSceneName = "";
    }
}
