namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    const uint Races = 341000, Classes = 342000, Family = 1000;

    /// <summary>Returns the icon number of a synergy.</summary>
    public static uint TotemIdToIconId(uint id) => id switch
    {
        >= Races and < Races + Family => id - Races + 200,
        >= Classes and < Classes + Family => id - Classes + 100,
        _ => id - 340000,
    };

    public static string GetSynergySprite(uint synergy) => GetTotemIcon(TotemIdToIconId(synergy));

    public static Color GetChessmanQualityColor(uint quality)
    {
        var colors = GlobalConfig.Instance.QualityColors;
        return colors[(int)Math.Min(quality, colors.Count - 1)];
    }
}
