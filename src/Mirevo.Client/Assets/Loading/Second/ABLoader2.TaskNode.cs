namespace Mirevo.Client.Assets;

public partial class ABLoader2
{
    /// <summary>A bundle, asset or scene being loaded. Assets and scenes wait for the bundles they need.</summary>
    public class TaskNode(ABLoader2 loader, TaskNode.Type type, ABLoadEntry? loadEntry, string assetName = "",
        Action<ABRequest>? complete = null, SceneMode mode = SceneMode.Single, bool isActivateScene = true)
    {
        public enum Type { LOAD_BUNDLE = 0, LOAD_ASSET = 1, LOAD_SCENE = 2 }

        /// <summary>The actual load; null while bundles are missing.</summary>
        LoadOperation? __request;
        Action<ABRequest>? loadComplete = complete;
        EngineObject? __asset;
        int missing;

        public Type nodeType => type;

        public float currentProgress => 1;

        public bool CheckComplete { get; private set; }

        /// <summary>Drops the callback.</summary>
        public void Stop() => loadComplete = null;

        /// <param name="isForceLoad">Finishes loading immediately.</param>
        public EngineObject? GetAsset(bool isForceLoad)
        {
            if (isForceLoad && !CheckComplete && loadEntry != null)
            {
                loader.ForceLoad(loadEntry);
                __request?.Complete();
            }
            return nodeType == Type.LOAD_ASSET ? __asset : null;
        }

        internal void Begin()
        {
            if (loadEntry == null)
            {
                End();
                return;
            }
            if (nodeType == Type.LOAD_BUNDLE)
            {
                BeginBundle();
                return;
            }
            loadEntry.AddRefCount();
            missing = 1; // stays above 0 until all bundles have been requested
            foreach (var needed in loadEntry.dependEntries.Append(loadEntry))
            {
                if (needed == null || !loader.CheckBundleNeedLoad(needed))
                    continue;
                missing++;
                needed.node!.loadComplete += OnBundle;
            }
            OnBundle(default);
        }

        internal void Complete() => __request?.Complete();

        void BeginBundle()
        {
            var read = new BundleRead(loadEntry!.ABPath!);
            __request = read;
            read.Completed += () =>
            {
                loadEntry.CacheAsset = read.Bundle;
                loadEntry.node = null;
                End();
            };
        }

        void OnBundle(ABRequest request)
        {
            if (--missing > 0)
                return;
            var bundle = loadEntry!.CacheAsset;
            if (nodeType == Type.LOAD_SCENE)
                __request = new SceneLoad(bundle, assetName, mode) { AllowActivation = isActivateScene };
            else
                __request = new AssetRead(() => __asset = bundle?.Load(assetName));
            __request.Completed += End;
        }

        void End()
        {
            CheckComplete = true;
            loader.__currentTaskNodes.Remove(this);
            var callbacks = loadComplete;
            loadComplete = null;
            callbacks?.Invoke(new ABRequest(this));
        }
    }
}
