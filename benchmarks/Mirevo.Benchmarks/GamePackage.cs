using System.Text.Json.Nodes;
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
        HostApi.Host = new SilentHost();
        BuiltInContent.Open(Utility.StreamingAssetsPath);
        ABLoader.CreateInstance();
        ABLoaderVersion.Instance.loaderCallbackMap = new ABPathSwichMap();
        ABLoader.Instance.Reload();
        EngineResLoader.CreateInstance();
        SceneObjectPoolMgr.CreateInstance();
    }

    /// <summary>Nobody logs in or pays here.</summary>
    sealed class SilentHost : IHost
    {
        public JsonNode? Call(string name, JsonArray args) => name == HostCalls.GetBuildChannelId ? "sv" : null;

        public bool TryTake(out HostMessage message)
        {
            message = default;
            return false;
        }
    }
}
