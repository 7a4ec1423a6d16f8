namespace Mirevo.BattleCore;

/// <summary>Battle tables that the config store has loaded. Their handles hold in all battle modules while the process lives.</summary>
static class LoadedContent
{
    static readonly List<MatchContent> loaded = [];

    public static int Add(MatchContent content)
    {
        lock (loaded)
        {
            loaded.Add(content);
            return loaded.Count;
        }
    }

    public static MatchContent Of(int handle)
    {
        lock (loaded)
        {
            return handle > 0 && handle <= loaded.Count
                ? loaded[handle - 1]
                : throw new ArgumentException($"No battle configuration is loaded under handle {handle}. Load it first.", nameof(handle));
        }
    }
}
