/*
 * Shows a winning or losing streak by one of four effects, and a winning one also by a coloured
 * number. TakeEffects has to run before FreshRoundResultCombo, which then only switches the
 * borrowed effects on and off, after each result. ReturnEffects gives them back to the pool when
 * the row loses its player. One index links _effects, _comboEffects and, for wins, _streakColors.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattlePlayerElement
{
    const int LongStreak = 5, HotStreak = 8, GreatStreak = 10, LosingStreak = 3;

    /// <summary>Behind the panels, which may cover the list.</summary>
    const int EffectOrder = -1;

    const string Folder = "Effect/Templates/UI/juneixuetiao:";

    /// <summary>For winning streaks, the longest last, and for losing ones.</summary>
    static readonly string[] _effects = ["UI_paiming_lanse_5", "UI_paiming_zise_8", "UI_paiming_chengse_10", "UI_paiming_lianbai"];

    /// <summary>
    /// Same order as the first three of _effects. The losing effect has no colour, and that is how
    /// FreshRoundResultCombo tells it from a winning one.
    /// </summary>
    static readonly Color[] _streakColors = [Palette.Of("#D4FCFF"), Palette.Of("#F7CBFF"), Palette.Of("#FFE6A0")];

    /// <summary>Length of the winning streak.</summary>
    public Text Text_ContinueCount;
    public Node _FX_LianXu_Root;

    readonly Node?[] _comboEffects = new Node?[_effects.Length];

    /// <summary>Shows the streak that the player is in.</summary>
    public void FreshRoundResultCombo()
    {
        var (wins, losses) = (Player!.playerCPPCore.continue_winning, Player.playerCPPCore.continue_lost);
        // The longest streak is tested first, as the first match counts: 9 wins give 1, 4 wins
        // give -1, which hides all effects.
        var step = (losses, wins) switch
        {
            (>= LosingStreak, _) => _effects.Length - 1,
            (_, >= GreatStreak) => 2,
            (_, >= HotStreak) => 1,
            (_, >= LongStreak) => 0,
            _ => -1,
        };
        for (var i = 0; i < _comboEffects.Length; i++)
            _comboEffects[i]?.SetActive(i == step);
        var isWinning = step >= 0 && step < _streakColors.Length;
        Text_ContinueCount.Node.SetActive(isWinning);
        Text_ContinueCount.Content = Utility.ToCachedString(wins);
        Text_ContinueCount.Color = isWinning ? _streakColors[step] : Color.White;
    }

    public void ClearCombo()
    {
        foreach (var effect in _comboEffects)
            effect?.SetActive(false);
        Text_ContinueCount.Node.SetActive(false);
    }

    void TakeEffects()
    {
        for (var i = 0; i < _effects.Length; i++)
            _comboEffects[i] = SceneObjectPoolMgr.Alloc(Folder + _effects[i], _FX_LianXu_Root);
        foreach (var effect in _FX_LianXu_Root.GetAllBelow<Particles>())
            effect.SortOrder = EffectOrder;
        // Nothing shows until FreshRoundResultCombo picks an effect.
        ClearCombo();
    }

    void ReturnEffects()
    {
        for (var i = 0; i < _comboEffects.Length; i++)
            SceneObjectPoolMgr.Recycle(ref _comboEffects[i]);
    }
}
