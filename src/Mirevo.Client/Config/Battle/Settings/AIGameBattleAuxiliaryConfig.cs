namespace Mirevo.Client.Config;

/// <summary>Help for players in matches against computers. Amounts are in <see cref="FixedMath"/>.</summary>
public class AIGameBattleAuxiliaryConfig
{
    public BattleAuxiliaryData[] BattleAuxiliaryArr = [];
    [FixedNumber] public long Star1Weight = 10 * FixedMath.One, Star2Weight = FixedMath.One, PriceWeight = 4 * FixedMath.One;

    public BattleAuxiliaryData? GetConfig(int id) => Array.Find(BattleAuxiliaryArr, row => row.Key == id);
}
