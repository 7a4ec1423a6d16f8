namespace Mirevo.Client.Battle;

/// <summary>Gold of a round and where it comes from.</summary>
public class GoldViewData(GoldViewData.GoldType type, int value)
{
    public GoldType CurType = type;
    public int Value = value;

    public enum GoldType { Base, Win, Wins, Loses, Interest, Kill, Total, CutWin }

    public string Label => CurType switch
    {
        GoldType.Base => Localization.GetText("UIBattle_GoldTips_01"),
        GoldType.Win => Localization.GetText("UIBattle_GoldTips_05"),
        GoldType.Wins => Localization.GetText("UIBattle_GoldTips_03"),
        GoldType.Loses => Localization.GetText("UIBattle_GoldTips_04"),
        GoldType.Interest => Localization.GetText("UIBattle_GoldTips_02"),
        GoldType.Kill => Localization.GetText("Common_Kill") + ":",
        GoldType.Total => Localization.GetText("UIBattle_GoldTips_06") + ":",
        GoldType.CutWin => Localization.GetText("Battle_Tips_18") + ":",
        _ => "",
    };
}
