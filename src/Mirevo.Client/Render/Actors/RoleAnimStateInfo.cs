namespace Mirevo.Client.Render;

/// <summary>A movement of a figure.</summary>
public class RoleAnimStateInfo
{
    /// <summary>Seconds.</summary>
    public float ClipLength;
    public bool IsLoop;

    /// <summary>Name of the number that multiplies its speed.</summary>
    public string SpeedParam = "";
    public NameHash speedParamId;

    public RoleAnimStateInfo() { }

    public RoleAnimStateInfo(string state, Clip clip)
    {
        (ClipLength, IsLoop) = (clip.Length, clip.Loops);
        speedParamId = SpeedParam = state + "_speed";
    }
}
