/*
 * Takes one load from request to callback. Begin sends a bundle task straight to BundleRead, while
 * an asset or scene task first asks the loader for its bundles and counts the ones still missing.
 * Each finished bundle calls OnBundle, and the call that brings the count to zero starts the
 * actual load. End then marks the task as done, takes it off the loader's list and runs the
 * callbacks.
 */
namespace Mirevo.Client.Assets;

public partial class ABLoader2
{
    /// <summary>A bundle, asset or scene being loaded. Assets and scenes wait for the bundles they need.</summary>
    public class TaskNode(ABLoader2 loader, TaskNode.Type type, ABLoadEntry? loadEntry, string assetName = "",
        Action<ABRequest>? complete = null, SceneMode mode = SceneMode.Single, bool isActivateScene = true)
    {
        public enum Type { LOAD_BUNDLE = 0, LOAD_ASSET = 1, LOAD_SCENE = 2 }

        /// <summary>The actual load; null while bundles are missing.</summary>
        LoadOperation? _request;
        Action<ABRequest>? _loadComplete = complete;
        EngineObject? _asset;
        int _missing;

        public Type nodeType => type;

        public float currentProgress => 1;

        public bool CheckComplete { get; private set; }

        /// <summary>Drops the callback.</summary>
        public void Stop() => _loadComplete = null;

        /// <param name="isForceLoad">Finishes loading immediately.</param>
        public EngineObject? GetAsset(bool isForceLoad)
        {
            if (isForceLoad && !CheckComplete && loadEntry != null)
            {
                // Completing the bundles is what lets OnBundle create _request, so the request can
                // only be completed afterwards.
                loader.ForceLoad(loadEntry);
                _request?.Complete();
            }
            return nodeType == Type.LOAD_ASSET ? _asset : null;
        }

        internal void Begin()
        {
            if (loadEntry == null)
            {
                // An unknown bundle still gets its callback, with no asset.
                End();
                return;
            }
            if (nodeType == Type.LOAD_BUNDLE)
            {
                BeginBundle();
                return;
            }
            loadEntry.AddRefCount();
            _missing = 1; // stays above 0 until all bundles have been requested
            // With two dependencies and the bundle itself unread, the count goes from 1 to 4; the
            // OnBundle call below leaves 3, and the three reads bring it to 0. With everything
            // loaded, that call starts the load at once.
            foreach (var needed in loadEntry.dependEntries.Append(loadEntry))
            {
                if (needed == null || !loader.CheckBundleNeedLoad(needed))
                    continue;
                _missing++;
                needed.node!._loadComplete += OnBundle;
            }
            OnBundle(default);
        }

        internal void Complete() => _request?.Complete();

        void BeginBundle()
        {
            var read = new BundleRead(loadEntry!.ABPath!);
            _request = read;
            read.Completed += () =>
            {
                loadEntry.CacheAsset = read.Bundle;
                // With the node gone, a read that gave no bundle is tried again at the next
                // request.
                loadEntry.node = null;
                End();
            };
        }

        void OnBundle(ABRequest request)
        {
            if (--_missing > 0)
                return;
            var bundle = loadEntry!.CacheAsset;
            if (nodeType == Type.LOAD_SCENE)
                _request = new SceneLoad(bundle, assetName, mode) { AllowActivation = isActivateScene };
            else
                _request = new AssetRead(() => _asset = bundle?.Load(assetName));
            _request.Completed += End;
        }

        void End()
        {
            CheckComplete = true;
            loader._currentTaskNodes.Remove(this);
            // Cleared before the call so that callbacks run only once.
            var callbacks = _loadComplete;
            _loadComplete = null;
            callbacks?.Invoke(new ABRequest(this));
        }
    }
}
