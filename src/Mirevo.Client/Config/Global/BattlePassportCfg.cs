namespace Mirevo.Client.Config;

public class BattlePassportCfg
{
    /// <summary>Collects the awards of the battle pass as soon as they are opened.</summary>
    public bool TagAutoGetAwards = true;

    /// <summary>Paid passes can be bought. The free awards don't depend on it.</summary>
    public bool SellsPass;
}
