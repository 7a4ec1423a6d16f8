using Mirevo.Client.Assets;
using Mirevo.Client.Framework;
using Mirevo.Engine;

namespace Mirevo.Benchmarks;

/// <summary>The game's own files, as the build has left them.</summary>
static class GamePackage
{
    /// <summary>For all groups: only the first call opens it.</summary>
    public static void Open()
    {
        if (ABLoader.HasInstance)
            return;
        BuiltInContent.Open(Utility.StreamingAssetsPath);
        ABLoader.CreateInstance();
        ABLoaderVersion.Instance.loaderCallbackMap = new ABPathSwichMap();
        ABLoader.Instance.Reload();
        EngineResLoader.CreateInstance();
        SceneObjectPoolMgr.CreateInstance();
    }
}
