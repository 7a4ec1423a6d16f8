/*
 * Queues what animation events ask for and plays the sounds later, in one go. AnimEvent parses the
 * event's text, AddCommand stores the result and enters the listener in the static _waiting list,
 * and ExecuteAll, run by RoleAnimFrameListenerSystem, empties both.
 */
namespace Mirevo.Client.Battle;

/// <summary>Plays the sounds that the animations of a figure ask for.</summary>
public class RoleAnimFrameListener : Component
{
    /// <summary>
    /// Shared by all listeners, so that each distinct text is split only once.
    /// </summary>
    static readonly Dictionary<string, AnimEventParam> _evtParamDict = [];

    /// <summary>Those with commands. Avatars are among them, which have no entities that a query would find.</summary>
    static readonly List<RoleAnimFrameListener> _waiting = [];

    /// <summary>
    /// The numbers are written in the animation texts, so the order of the names matters.
    /// </summary>
    public enum CommandType { ADD_EFFECT, PLAY_AUDIO }

    public readonly record struct AnimEventParam(int Type, string ResPath);

    public readonly record struct CMD(AnimEventParam Param);

    public List<CMD> totalCmds { get; set; } = [];

    /// <summary>Called by the animations.</summary>
    /// <param name="evtParamStr">Such as "1|Sound/Role:hit_metal".</param>
    public void AnimEvent(string? evtParamStr)
    {
        if (evtParamStr == null)
            return;
        if (!_evtParamDict.TryGetValue(evtParamStr, out var param))
        {
            var parts = evtParamStr.Split('|');
            // "1|Sound/Role:hit_metal" gives type 1, PLAY_AUDIO, and the path after the bar. Text
            // that is no number gives type 0, which ExecuteCommand drops without a sound.
            _ = int.TryParse(parts[0], out var type);
            _evtParamDict[evtParamStr] = param = new AnimEventParam(type, parts.Length > 1 ? parts[1] : "");
        }
        AddCommand(param);
    }

    public void AddCommand(AnimEventParam param)
    {
        if (totalCmds.Count == 0)
            _waiting.Add(this);
        totalCmds.Add(new CMD(param));
    }

    public static void ExecuteAll()
    {
        // Without an audio manager the commands stay queued until there is one.
        if (_waiting.Count == 0 || AudioManager.Instance is not { } audio)
            return;
        foreach (var listener in _waiting)
            if (!listener.IsDestroyed)
                listener.ExecuteCommand(audio);
        _waiting.Clear();
    }

    public void ExecuteCommand(AudioManager audio)
    {
        foreach (var command in totalCmds)
            if (command.Param.Type == (int)CommandType.PLAY_AUDIO)
                audio.PlaySound(command.Param.ResPath, Node, 1, AudioGroupType.Effect);
        totalCmds.Clear();
    }

    /// <summary>
    /// The listener stays in _waiting; with no commands left, ExecuteAll finds nothing to play for
    /// it.
    /// </summary>
    protected override void HookDisable() => totalCmds.Clear();
}
