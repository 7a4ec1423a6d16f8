namespace Mirevo.Client.Config;

public class MirevoModeCfg : BattleModeConfigBase
{
    /// <summary>File with the rules, such as "Normal001".</summary>
    public string jsonName;
}
