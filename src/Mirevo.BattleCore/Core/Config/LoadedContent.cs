namespace Mirevo.BattleCore;

/// <summary>Battle tables that the config store has loaded. Their handles hold in all battle modules while the process lives.</summary>
static class LoadedContent
{
    static readonly List<MatchContent> _loaded = [];

    public static int Add(MatchContent content)
    {
        lock (_loaded)
        {
            _loaded.Add(content);
            return _loaded.Count;
        }
    }

    public static MatchContent Of(int handle)
    {
        lock (_loaded)
        {
            return handle > 0 && handle <= _loaded.Count
                ? _loaded[handle - 1]
                : throw new ArgumentException($"No battle configuration is loaded under handle {handle}. Load it first.", nameof(handle));
        }
    }
}
