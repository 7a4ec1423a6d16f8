namespace Mirevo.Client.Config;

public class BattlePassportCfg
{
    /// <summary>Collects the awards of the battle pass as soon as they are opened.</summary>
    public bool TagAutoGetAwards = true;
}
