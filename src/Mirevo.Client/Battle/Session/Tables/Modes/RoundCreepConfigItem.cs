namespace Mirevo.Client.Battle;

/// <summary>A creep of a round, and the cell on which it begins.</summary>
public class RoundCreepConfigItem
{
    /// <summary>The creeps' roar, with the round.</summary>
    public const string SoundPath = "sound/role:Creep/r1{0:D3}_roar";

    /// <summary>Seconds from the start of the round to the roar.</summary>
    public const float SoundDelayTime = 0.8f;

    public uint id;
    public int x, y;

    /// <summary>What the round is called; a mode can have names of its own.</summary>
    public static string GetCreepRoundName(int round)
    {
        var mode = BattleLogicHelper.ModeCfg;
        var key = $"WildRoundName_{mode.ModeType[0]:D1}{mode.Modeid:D2}{round:D2}";
        var text = Localization.GetText(key);
        return string.IsNullOrEmpty(text) || text == key ? Localization.GetText($"WildRoundName_0{round:D4}") : text;
    }
}
