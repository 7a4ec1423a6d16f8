namespace Mirevo.Client.Battle;

/// <summary>The special rule of a melee.</summary>
public class UIMeleeRuleWindow : Component
{
    public Image MeleeImage;
    public Text Title;

    /// <summary>Copied for each line.</summary>
    public Text Line;

    /// <summary>Called once when the match begins.</summary>
    public void Install()
    {
        var rule = BattleLogicHelper.CreateInfo!.MeleeRule;
        MeleeImage.SetSpriteDynamic($"MeleeIcon_{rule}");
        Title.Content = Localization.GetText($"MeleeTaskRule_{rule}_Title");
        for (var number = 1; Localization.GetTextSimple($"MeleeTaskRule_{rule}_{number}") is { Length: > 0 } text; number++)
        {
            var line = Line.Node.Copy(Line.Node.Parent!).Get<Text>()!;
            line.Content = $"{number}. {text}";
            line.Node.SetActive(true);
        }
    }
}
