using System.Collections;

namespace Mirevo.Client.Render;

/// <summary>Frees unused resources when memory runs low.</summary>
[AutoCreateSingleton]
public class MemoryControlSystem : ComponentSingleton<MemoryControlSystem>
{
    bool _needUnload;

    [Pending]
    public void TryUnloadIfNeeded() { }

    /// <summary>With the next frame, so that several wishes of a frame are one.</summary>
    public void ForceUnload() => _needUnload = true;

    public IEnumerator ForceUnloadAndWait()
    {
        ForceUnload();
        while (_needUnload)
            yield return null;
    }

    protected override void HookLateUpdate()
    {
        if (!_needUnload)
            return;
        _needUnload = false;
        SceneObjectPoolMgr.ClearUnused();
        EngineResLoader.Instance.ForceUnloadUnused();
    }
}
