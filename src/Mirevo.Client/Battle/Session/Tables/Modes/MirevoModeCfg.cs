namespace Mirevo.Client.Battle;

public class MirevoModeCfg : BattleModeConfigBase
{
    /// <summary>File with the rules, such as "Normal001".</summary>
    public string jsonName;
}
