namespace Mirevo.Client.Battle;

/// <summary>How likely each quality is, at this level or the next.</summary>
public partial class UIHeroSelectPanel
{
    public Button Button_Level;
    public Text Text_Lv;

    /// <summary>One for each quality.</summary>
    public Text?[] TextValue_Probability = [];

    bool _isNextLevel;

    /// <summary>For the tutorial.</summary>
    public void SetProbabilityEnable(bool enable) => Button_Level.Node.SetActive(enable);

    void InitOdds()
    {
        for (var quality = 0; quality < TextValue_Probability.Length; quality++)
            TextValue_Probability[quality]!.Color = UIBattleHelper.GetChessmanQualityColor((uint)quality);
        Button_Level.OnClick.Add(OnClickLevel);
    }

    void OnClickLevel()
    {
        AudioManager.PlayEffect("Sound/UI/commontab");
        ShowOdds(!_isNextLevel);
    }

    void ShowOdds(bool isNext)
    {
        _isNextLevel = isNext;
        var (rules, level) = (BattleLogicHelper.ModeCfg.Common.Chess, Player!.playerCPPCore.current_level);
        Button_Level.Interactable = rules.ChessPickChance.ContainsKey(Utility.ToCachedString(level + 1));
        if (isNext)
            level++;
        Text_Lv.Content = Localization.GetText("Battle_Level", [level]);
        Text_Lv.Color = Palette.Of(_isNextLevel ? "lantern" : "paper");
        var odds = rules.GetLvPickProb(level);
        for (var quality = 0; quality < TextValue_Probability.Length; quality++)
            TextValue_Probability[quality]!.Content = $"{odds[quality] / BattleChessConfig.Percent}%";
    }
}
