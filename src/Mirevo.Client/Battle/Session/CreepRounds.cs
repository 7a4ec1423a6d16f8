namespace Mirevo.Client.Battle;

public static class CreepRounds
{
    extension(RoundCreepConfigItem)
    {
        /// <summary>What the round is called; a mode can have names of its own.</summary>
        public static string GetCreepRoundName(int round)
        {
            var mode = BattleLogicHelper.ModeCfg;
            var key = $"WildRoundName_{mode.ModeType[0]:D1}{mode.Modeid:D2}{round:D2}";
            var text = Localization.GetText(key);
            return string.IsNullOrEmpty(text) || text == key ? Localization.GetText($"WildRoundName_0{round:D4}") : text;
        }
    }
}
