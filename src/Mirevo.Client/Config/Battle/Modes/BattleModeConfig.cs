namespace Mirevo.Client.Config;

/// <summary>The rules of a mode.</summary>
public class BattleModeConfig
{
    public string ModeName;
    public uint Modeid;

    /// <summary>Values of <see cref="PVPMODE"/>.</summary>
    public int[] ModeType = [];

    public BattleCommon Common;
    public SingleModeConfig Single;
    public TeamModeConfig Double;

    /// <summary>Such as "Normal001". Null without a name.</summary>
    public string? IdentityName => ModeName is null ? null : ModeName + Modeid + string.Concat(ModeType);

    public bool GetTypeAvaliable(int mode) => Array.IndexOf(ModeType, mode) >= 0;
}
