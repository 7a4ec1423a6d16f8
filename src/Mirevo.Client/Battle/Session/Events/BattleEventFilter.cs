namespace Mirevo.Client.Battle;

/// <summary>
/// Passes on battle events to those who care about the local player, the player being watched, or all. Most events wait until the
/// next <see cref="Update"/>, once per frame. Who is local or being watched is decided at that moment.
/// </summary>
/// <param name="playerOf">Whom an event concerns; everyone if there is nothing to say.</param>
/// <param name="cache">Whether events wait.</param>
public sealed class BattleEventFilter<T>(BattleEventFilter<T>.PlayerOf? playerOf = null, bool cache = true)
    : IBattleEventFilter, IEventHandler<T>
    where T : struct
{
    /// <summary>Key of events that concern no player in particular: everyone gets them.</summary>
    public const int Everyone = -1;

    readonly HandlerList _hostPlayerEventHandlers = new();
    readonly HandlerList _lockPlayerEventHandlers = new();
    readonly HandlerList _allPlayerEventHandlers = new();
    readonly List<T> _cacheEventData = [];
    readonly List<int> _cacheKey = [];
    object? _listening;

    /// <returns>Number of the player, or <see cref="Everyone"/>.</returns>
    public delegate int PlayerOf(ref T eventData);

    /// <summary>A handler can be added several times, and is then called as often.</summary>
    /// <param name="add">False removes it again.</param>
    public void Filter(IEventHandler<T> handler, BattleEventFilterType type, bool add)
    {
        var list = type switch
        {
            BattleEventFilterType.HostPlayer => _hostPlayerEventHandlers,
            BattleEventFilterType.LockPlayer => _lockPlayerEventHandlers,
            BattleEventFilterType.All => _allPlayerEventHandlers,
            _ => null,
        };
        if (add)
            list?.Add(handler);
        else
            list?.Remove(handler);
    }

    /// <summary>Begins to call the handler.</summary>
    /// <returns>What ends it, for a component's <c>AtEnd</c>.</returns>
    public Action Begin(IEventHandler<T> handler, BattleEventFilterType type)
    {
        Filter(handler, type, true);
        return () => Filter(handler, type, false);
    }

    /// <param name="add">A member of the match's queue.</param>
    public void Listen(Func<IEventHandler<T>, object> add)
    {
        StopListening();
        _listening = add(this);
    }

    public void StopListening()
    {
        BattleEventQueue.Remove<T>(_listening);
        _listening = null;
    }

    public void OnProcess(ref T eventData) => OnProcess(ref eventData, playerOf?.Invoke(ref eventData) ?? Everyone);

    /// <param name="key">Number of the player, or <see cref="Everyone"/>.</param>
    public void OnProcess(ref T eventData, int key)
    {
        if (!cache)
        {
            Trigger(ref eventData, key);
            return;
        }
        _cacheEventData.Add(eventData);
        _cacheKey.Add(key);
    }

    /// <summary>Delivers what waits, including what is raised meanwhile.</summary>
    public void Update()
    {
        for (var i = 0; i < _cacheEventData.Count; i++)
        {
            var eventData = _cacheEventData[i];
            try
            {
                Trigger(ref eventData, _cacheKey[i]);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "EventFilterMgr Error");
            }
        }
        _cacheEventData.Clear();
        _cacheKey.Clear();
    }

    public void Dispose()
    {
        StopListening();
        _hostPlayerEventHandlers.Clear();
        _lockPlayerEventHandlers.Clear();
        _allPlayerEventHandlers.Clear();
    }

    static bool Is(ChessPlayerBridge? player, int key) => key >= 0 && player is not null && player.playerCPPCore.index == key;

    void Trigger(ref T eventData, int key)
    {
        var isLock = key == Everyone || Is(BattleLogicHelper.LockPlayer, key);
        var isHost = key == Everyone || Is(BattleLogicHelper.HostPlayer, key);
        if (isLock)
            _lockPlayerEventHandlers.Call(ref eventData);
        if (isHost)
            _hostPlayerEventHandlers.Call(ref eventData);
        _allPlayerEventHandlers.Call(ref eventData);
    }

    /// <summary>
    /// Handlers may come and go while they are called: new ones wait for the next event, removed ones leave a gap until the end.
    /// </summary>
    sealed class HandlerList
    {
        readonly List<IEventHandler<T>?> _handlers = [];
        int _calls;
        bool _hasGaps;

        public void Add(IEventHandler<T> handler) => _handlers.Add(handler);

        public void Remove(IEventHandler<T> handler)
        {
            var index = _handlers.IndexOf(handler);
            if (index < 0)
                return;
            _handlers[index] = null;
            _hasGaps = true;
            CloseGaps();
        }

        public void Clear()
        {
            for (var i = 0; i < _handlers.Count; i++)
                _handlers[i] = null;
            _hasGaps = true;
            CloseGaps();
        }

        public void Call(ref T eventData)
        {
            _calls++;
            try
            {
                for (int i = 0, count = _handlers.Count; i < count; i++)
                    _handlers[i]?.OnProcess(ref eventData);
            }
            finally
            {
                _calls--;
                CloseGaps();
            }
        }

        /// <summary>The last handler takes the place of a removed one.</summary>
        void CloseGaps()
        {
            if (!_hasGaps || _calls > 0)
                return;
            for (var i = _handlers.Count - 1; i >= 0; i--)
            {
                if (_handlers[i] is not null)
                    continue;
                _handlers[i] = _handlers[^1];
                _handlers.RemoveAt(_handlers.Count - 1);
            }
            _hasGaps = false;
        }
    }
}
