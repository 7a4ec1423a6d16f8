namespace Mirevo.Client.Battle;

/// <summary>Plays the sounds that the animations of a figure ask for.</summary>
public class RoleAnimFrameListener : Component
{
    static readonly Dictionary<string, AnimEventParam> _evtParamDict = [];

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
            _ = int.TryParse(parts[0], out var type);
            _evtParamDict[evtParamStr] = param = new AnimEventParam(type, parts.Length > 1 ? parts[1] : "");
        }
        AddCommand(param);
    }

    public void AddCommand(AnimEventParam param) => totalCmds.Add(new CMD(param));

    public void ExecuteCommand(AudioManager audio)
    {
        foreach (var command in totalCmds)
            if (command.Param.Type == (int)CommandType.PLAY_AUDIO)
                audio.PlaySound(command.Param.ResPath, Node, 1, AudioGroupType.Effect);
        totalCmds.Clear();
    }

    protected override void HookDisable() => totalCmds.Clear();
}
