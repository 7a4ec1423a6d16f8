namespace Mirevo.Client.Render;

/// <summary>What a figure does when it meets a certain other one.</summary>
[Authored]
public class ActorCpCfg
{
    public string animation = "";
    public int cpChessID;

    /// <summary>Seconds before the animation.</summary>
    public float delay;
}
