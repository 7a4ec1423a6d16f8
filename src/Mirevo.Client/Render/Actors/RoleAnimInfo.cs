/*
 * Builds a table of movements from the clips of an animator graph, keyed by state name and by its
 * hash. Get creates one table per graph id and shares it among figures with that graph until Clear
 * drops the tables. Without a graph it hands out one empty table, so lookups give null instead of
 * failing.
 */
namespace Mirevo.Client.Render;

/// <summary>The movements that figures with the same graph have.</summary>
public class RoleAnimInfo
{
    const string Attack = "attack01", SecondAttack = "attack02", LowQuality = "q0";

    static readonly RoleAnimInfo _emptyRoleAnimInfo = new();
    static readonly Dictionary<int, RoleAnimInfo> _staticDict = [];

    public readonly Dictionary<string, RoleAnimStateInfo> StateDict = [];
    public readonly Dictionary<NameHash, RoleAnimStateInfo> StateIdDict = [];

    public RoleAnimStateInfo? this[string stateName] => StateDict.GetValueOrDefault(stateName);

    public RoleAnimStateInfo? this[NameHash stateId] => StateIdDict.GetValueOrDefault(stateId);

    public static RoleAnimInfo Get(Animator? animator) => Get(animator?.Graph);

    public static RoleAnimInfo Get(AnimatorGraph? graph)
    {
        if (graph == null)
            return _emptyRoleAnimInfo;
        if (!_staticDict.TryGetValue(graph.Id, out var info))
            _staticDict[graph.Id] = info = new RoleAnimInfo(graph.Clips);
        return info;
    }

    public static void Clear() => _staticDict.Clear();

    public RoleAnimStateInfo? GetStateInfo(string stateName) => this[stateName];

    RoleAnimInfo() { }

    RoleAnimInfo(IReadOnlyList<Clip> clips)
    {
        foreach (var clip in clips)
            Add(StateOf(clip.Name), clip);
        // A graph without a second attack reuses its first clip containing "attack01", but under
        // the state name "attack02" and thus with the speed parameter "attack02_speed".
        if (!StateDict.ContainsKey(SecondAttack) && clips.FirstOrDefault(clip => clip.Name.Contains(Attack)) is { } attack)
            Add(SecondAttack, attack);
    }

    /// <summary>
    /// Both tables share one object; of several clips with the same state, the last one stays.
    /// </summary>
    void Add(string state, Clip clip) => StateDict[state] = StateIdDict[state] = new RoleAnimStateInfo(state, clip);

    /// <summary>"attack01" for "h001_attack01_q0" as well as for "h001_attack01_2".</summary>
    static string StateOf(string clip)
    {
        var parts = clip.Split('_').AsSpan();
        if (parts is [.., _, LowQuality])
            parts = parts[..^1];
        // A last part shorter than two characters counts as a variant: "h001_attack01_2" gives
        // "attack01", while "h001_attack01" keeps its last part.
        var state = parts is [.., var before, { Length: < 2 }] ? before : parts[^1];
        return state.Replace(" ", "");
    }
}
