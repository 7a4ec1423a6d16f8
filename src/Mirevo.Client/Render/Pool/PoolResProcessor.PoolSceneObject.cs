/*
 * Lends copies of one template and takes them back. Load requests the template once and holds a
 * reference to its handle until Unload. Both ways of allocating go through Take, which prefers an
 * idle object to a new copy; requests made during loading wait in a list for
 * __OnAssetLoadComplete. DoAutoFree shrinks the pool by idle time, while Clear empties it at once.
 * A set _resHandler marks a live pool, and Free relies on it to decide between keeping and
 * destroying.
 */
namespace Mirevo.Client.Render;

public static partial class PoolResProcessor
{
    /// <summary>The objects made from one template. Those that nobody uses are inactive.</summary>
    public sealed class PoolSceneObject
    {
        readonly Stack<Node> _pool = new();
        readonly List<AsyncNode> _asyncCallbacks = [];
        readonly string _sourceKey;
        string _resKey;
        EngineResHandle? _resHandler;
        /// <summary>
        /// The first counts objects that are lent out. The second grows with each asynchronous
        /// request and each time Take finds nothing idle, so an asynchronous request that needs a
        /// new copy counts twice.
        /// </summary>
        int _refrenceCount, _allocMissCnt;
        /// <summary>
        /// Renewed by requests, not by Free: an object that was lent for long can come back to a
        /// pool that already counts as idle.
        /// </summary>
        float _lasActiionTime;
        bool _isReported;

        public PoolSceneObject(string key)
        {
            _sourceKey = _resKey = key;
            ComputeResKey();
            PersistentAsset = PersistentWhiteList.Contains(key);
        }

        public bool PersistentAsset { get; }

        public void ComputeResKey()
        {
            // Begins with the source key again, because the stage rewrites the key in place and
            // would otherwise work on an earlier result.
            _resKey = _sourceKey;
            RenderLevelStageFactroy.s_ResKeyStage[s_currentResKeyIndex].ComputeReskey(ref _resKey);
        }

        /// <summary>Follows the present stage. Many keys lead to one file on all of them.</summary>
        internal bool ChangesFile()
        {
            // Has to be read first, as ComputeResKey overwrites the key it depends on.
            var before = EngineResLoader.GetResABPathByResName(_resKey);
            ComputeResKey();
            var now = EngineResLoader.GetResABPathByResName(_resKey);
            return (before.ABName, before.AssetName) != (now.ABName, now.AssetName);
        }

        public PoolGameNode AllocateNode()
        {
            _lasActiionTime = (float)Time.Real;
            var handle = Load();
            if (_pool.Count == 0 && handle.IsLoading)
                handle.LoadSync();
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
                if (loadComplete != null)
                    _asyncCallbacks.Add(request);
                return request;
            }
            // Without a template the request comes back empty and its callback isn't called.
            if (Take() is not { } node)
                return request;
            ShowRenderers(node);
            request = request with { asset = new PoolGameNode(node, this) };
            // Runs before the caller has the returned request in hand.
            loadComplete?.Invoke(request.asset, userData);
            return request;
        }

        public bool CheckComplete() => !Load().IsLoading;

        public void Free(Node? node)
        {
            if (_resHandler == null)
            {
                node.DestroyNow(); // the pool has ended since
                return;
            }
            // Comes before the null test, so that an object destroyed while it was lent still
            // leaves the count. Otherwise the count would stay above 0 and AutoFree would keep the
            // template.
            _refrenceCount--;
            if (node == null)
                return;
            node.SetActive(false);
            node.SetParent(null, keepWorld: false);
            (node.LocalPosition, node.LocalRotation, node.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
            _pool.Push(node);
        }

        /// <summary>Destroys some idle objects, and forgets the template when none is left.</summary>
        public void AutoFree(int count)
        {
            for (; count > 0 && _pool.TryPop(out var node); count--)
                node.DestroyNow();
            if (_pool.Count == 0 && _refrenceCount == 0)
                Unload();
        }

        public void Clear()
        {
            while (_pool.TryPop(out var node))
                node.DestroyNow();
            (_refrenceCount, _lasActiionTime, _allocMissCnt) = (0, 0, 0);
            Unload();
        }

        /// <summary>Frees a part of what was idle for long. A pool that is asked often counts as less idle.</summary>
        /// <param name="freeTimeCheck">Seconds until objects are destroyed.</param>
        /// <param name="unloadTimeCheck">Seconds until the template is unloaded.</param>
        /// <returns>How much it did.</returns>
        public int DoAutoFree(float freeTimeCheck, float unloadTimeCheck, int maxFreeCnt)
        {
            if (PersistentAsset || _resHandler is not { IsLoading: false, Asset: not null })
                return 0;
            var idle = (float)Time.Real - _lasActiionTime;
            // With 40 seconds idle, 2 objects lent and 3 misses, this gives 40 * 2 / (2 + 6) = 10
            // seconds. With nothing lent the time counts in full.
            if (_refrenceCount > 0)
                idle = idle * _refrenceCount / (_refrenceCount + 2 * _allocMissCnt);
            if (!(idle > freeTimeCheck))
                return 0;
            if (_pool.Count > 0)
            {
                // Half and one more, so that a single object goes too: 5 idle ones give 3, and 1
                // gives 1, unless maxFreeCnt is lower.
                var count = Math.Min(_pool.Count / 2 + 1, maxFreeCnt);
                AutoFree(count);
                return count;
            }
            if (!(idle > unloadTimeCheck) || _refrenceCount != 0)
                return 0;
            Clear();
            return 1;
        }

        internal void Forget(AsyncNode request) => _asyncCallbacks.Remove(request);

        void __OnAssetLoadComplete(EngineResHandle handle)
        {
            // Copied and emptied first, as a callback may ask for another object or call Forget,
            // and a list must not change while it is walked through.
            AsyncNode[] waiting = [.. _asyncCallbacks];
            _asyncCallbacks.Clear();
            // Only requests with a callback were stored, so loadComplete is never null here. Each
            // one takes an object of its own.
            foreach (var request in waiting)
                if (Take() is { } node)
                    request.loadComplete!(new PoolGameNode(node, this), request.userData);
        }

        EngineResHandle Load()
        {
            if (_resHandler != null)
                return _resHandler;
            _resHandler = EngineResLoader.LoadAssetAsync<Node>(_resKey);
            _resHandler.IncRef();
            return _resHandler;
        }

        void Unload()
        {
            _resHandler?.DecRef();
            _resHandler = null;
            // After another load, a template that is missing can be reported again.
            _isReported = false;
        }

        /// <summary>Null without a template.</summary>
        Node? Take()
        {
            while (_pool.TryPop(out var idle))
            {
                if (idle == null)
                    continue; // somebody destroyed it
                _refrenceCount++;
                idle.SetActive(true);
                return idle;
            }
            _allocMissCnt++;
            // The callers have finished or checked the load before, so no asset here means that
            // there is none, not that it is still to come.
            if (_resHandler?.Asset is not Node template)
            {
                TellMissing();
                return null;
            }
            _refrenceCount++;
            var made = template.Copy();
            made.Name = _sourceKey;
            return made;
        }

        /// <summary>Once, as most callers ask in every frame.</summary>
        void TellMissing()
        {
            if (_isReported)
                return;
            _isReported = true;
            LogHandler.Instance.AddException($"{_resKey} 无法申请资源，可能资源找不到 \n{_sourceKey}", "");
        }

        /// <summary>Whoever hides an object hides all its renderers, so the first visible one ends the search.</summary>
        static void ShowRenderers(Node node)
        {
            // An object without this component keeps its renderers as they are.
            if (node.Get<SceneObjectEntityEx>() is not { } known)
                return;
            foreach (var renderer in known.renderers)
            {
                if (renderer.Enabled)
                    return;
                renderer.Enabled = true;
            }
        }
    }
}
