namespace Mirevo.Client.Config;

public class BattlePassportCfg
{
    /// <summary>Opening the awards of the battle pass collects them.</summary>
    public bool TagAutoGetAwards = true;
}
