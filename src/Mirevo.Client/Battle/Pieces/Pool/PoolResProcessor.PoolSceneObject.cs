/*
 * Lends out copies of one template and keeps the returned ones for reuse. A request loads the
 * template if necessary, then Take reuses an idle object or copies the template; Free resets an
 * object and puts it back. AllocateNode waits for the load if it must, whereas AllocateNodeAsync
 * returns an empty request meanwhile and calls back later if given a callback. __resHandler lives
 * from Load until Unload, and while it is null, Free destroys what it gets. DoAutoFree shrinks the
 * pool a little with each call.
 */
namespace Mirevo.Client.Battle;

public static partial class PoolResProcessor
{
    /// <summary>The objects made from one template. Those that nobody uses are inactive.</summary>
    public sealed class PoolSceneObject
    {
        /// <summary>
        /// May hold nodes that were destroyed while idle; Take skips them.
        /// </summary>
        readonly Stack<Node> __pool = new();
        readonly List<AsyncNode> __asyncCallbacks = [];
        readonly string __sourceKey;
        string __resKey;
        EngineResHandle? __resHandler;
        /// <summary>
        /// _allocMissCnt grows with each asynchronous request and again whenever Take finds nothing
        /// idle, so a request that needs a new copy adds 2.
        /// </summary>
        int __refrenceCount, _allocMissCnt;
        /// <summary>
        /// Set by requests only, not by Free, so idle time runs from the last request even if an
        /// object came back later.
        /// </summary>
        float _lasActiionTime;
        bool isReported;

        public PoolSceneObject(string key)
        {
            __sourceKey = __resKey = key;
            ComputeResKey();
            PersistentAsset = PersistentWhiteList.Contains(key);
        }

        public bool PersistentAsset { get; }

        internal int UsedCount => __refrenceCount;

        internal int IdleCount => __pool.Count;

        /// <summary>
        /// Starts from __sourceKey each time, so that one stage never builds on the result of
        /// another. A template already loaded stays; the new key counts from the first Load after
        /// an Unload.
        /// </summary>
        public void ComputeResKey()
        {
            __resKey = __sourceKey;
            RenderLevelStageFactroy.s_ResKeyStage[s_currentResKeyIndex].ComputeReskey(ref __resKey);
        }

        public PoolGameNode AllocateNode()
        {
            _lasActiionTime = (float)Time.Real;
            var handle = Load();
            // Blocks only if there is nothing idle to give.
            if (__pool.Count == 0 && handle.IsLoading) handle.LoadSync();
            return new PoolGameNode(Take(), this);
        }

        /// <inheritdoc cref="PoolResProcessor.AllocateNodeAsync"/>
        public AsyncNode AllocateNodeAsync(object? userData, OnLoadComplete? loadComplete)
        {
            _lasActiionTime = (float)Time.Real;
            _allocMissCnt++;
            var handle = Load();
            var request = new AsyncNode(userData, default, this, loadComplete);
            if (handle.IsLoading)
            {
                handle.Callbacks = __OnAssetLoadComplete;
                // Only requests with a callback are kept; other callers have to ask again to get
                // their object.
                if (loadComplete != null) __asyncCallbacks.Add(request);
                return request;
            }
            if (Take() is not { } node) return request;
            ShowRenderers(node);
            request = request with { asset = new PoolGameNode(node, this) };
            loadComplete?.Invoke(request.asset, userData);
            return request;
        }

        /// <summary>
        /// Starts the load if there is none, so it can also serve to load ahead. True means that
        /// loading is over, not that a template was found.
        /// </summary>
        public bool CheckComplete() => !Load().IsLoading;

        public void Free(Node? node)
        {
            if (__resHandler == null)
            {
                node.DestroyNow(); // the pool has ended since
                return;
            }
            // Counted down even for a destroyed object, as its use is over too.
            __refrenceCount--;
            if (node == null) return;
            node.SetActive(false);
            node.SetParent(null, keepWorld: false);
            (node.LocalPosition, node.LocalRotation, node.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
            __pool.Push(node);
        }

        /// <summary>Destroys some idle objects, and forgets the template when none is left.</summary>
        public void AutoFree(int count)
        {
            // The count is tested first, so that no object is popped without being destroyed.
            for (; count > 0 && __pool.TryPop(out var node); count--) node.DestroyNow();
            if (__pool.Count == 0 && __refrenceCount == 0) Unload();
        }

        public void Clear()
        {
            while (__pool.TryPop(out var node)) node.DestroyNow();
            (__refrenceCount, _lasActiionTime, _allocMissCnt) = (0, 0, 0);
            Unload();
        }

        /// <summary>Frees a part of what was idle for long. A pool that is asked often counts as less idle.</summary>
        /// <param name="freeTimeCheck">Seconds until objects are destroyed.</param>
        /// <param name="unloadTimeCheck">Seconds until the template is unloaded.</param>
        /// <returns>How much it did.</returns>
        public int DoAutoFree(float freeTimeCheck, float unloadTimeCheck, int maxFreeCnt)
        {
            if (PersistentAsset || __resHandler is not { IsLoading: false, Asset: not null }) return 0;
            var idle = (float)Time.Real - _lasActiionTime;
            // Use slows the clock: 10 seconds with 2 objects in use and a count of 4 become 10 * 2
            // / (2 + 8) = 2, too little for a limit of 3. With none in use the time counts in
            // full.
            if (__refrenceCount > 0) idle = idle * __refrenceCount / (__refrenceCount + 2 * _allocMissCnt);
            if (!(idle > freeTimeCheck)) return 0;
            if (__pool.Count > 0)
            {
                // Half and one more, so that the last one goes too: 2 of 3, 1 of 1, and 6 of 10
                // unless maxFreeCnt is lower.
                var count = Math.Min(__pool.Count / 2 + 1, maxFreeCnt);
                AutoFree(count);
                return count;
            }
            // Only for a pool without idle objects whose template is still loaded; AutoFree
            // unloads it at once when it destroys the last object and none is in use.
            if (!(idle > unloadTimeCheck) || __refrenceCount != 0) return 0;
            Clear();
            return 1;
        }

        internal void Forget(AsyncNode request) => __asyncCallbacks.Remove(request);

        void __OnAssetLoadComplete(EngineResHandle handle)
        {
            // Copied and emptied first, because a callback may come back to this pool and change
            // the list, which would break a loop over it.
            AsyncNode[] waiting = [.. __asyncCallbacks];
            __asyncCallbacks.Clear();
            foreach (var request in waiting)
                if (Take() is { } node) request.loadComplete!(new PoolGameNode(node, this), request.userData);
        }

        EngineResHandle Load()
        {
            if (__resHandler != null) return __resHandler;
            __resHandler = EngineResLoader.LoadAssetAsync<Node>(__resKey);
            __resHandler.IncRef();
            return __resHandler;
        }

        void Unload()
        {
            __resHandler?.DecRef();
            __resHandler = null;
            // If the template is missing again after the next load, that is reported anew.
            isReported = false;
        }

        /// <summary>Null without a template.</summary>
        Node? Take()
        {
            while (__pool.TryPop(out var idle))
            {
                if (idle == null) continue; // somebody destroyed it
                __refrenceCount++;
                idle.SetActive(true);
                return idle;
            }
            _allocMissCnt++;
            if (__resHandler?.Asset is not Node template)
            {
                TellMissing();
                return null;
            }
            __refrenceCount++;
            var made = template.Copy();
            made.Name = __sourceKey;
            return made;
        }

        /// <summary>Once, as most callers ask in every frame.</summary>
        void TellMissing()
        {
            if (isReported) return;
            isReported = true;
            LogHandler.Instance.AddException($"{__resKey} 无法申请资源，可能资源找不到 \n{__sourceKey}", "");
        }

        /// <summary>Whoever hides an object hides all its renderers, so the first visible one ends the search.</summary>
        static void ShowRenderers(Node node)
        {
            if (node.Get<SceneObjectEntityEx>() is not { } known) return;
            foreach (var renderer in known.renderers)
            {
                if (renderer.Enabled) return;
                renderer.Enabled = true;
            }
        }
    }
}
