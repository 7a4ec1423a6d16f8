/*
 * Polls BattleManager.Instance in its update and rewrites the countdown when the state or the
 * whole second has changed. The offers come the other way: BattleManager calls FreshHero at the
 * start of each ready stage.
 */
namespace Mirevo.Client.Debug;

/// <summary>What happens in the trial battle, how long it still takes, and which heroes are offered.</summary>
public class BattlePanel : Component
{
    public Text m_remainderTimeText;
    public HeroSelectElementView m_heroSelectElementView;

    readonly List<HeroSelectElementView> _offers = [];
    (BattleRoundState, int) _shown;

    public void FreshHero(List<string> heroList) =>
        _offers.ShowFor(heroList, m_heroSelectElementView, m_heroSelectElementView.Node.Parent!,
            static (view, hero) => view.FreshView(hero));

    protected override void HookWake() => m_heroSelectElementView.Node.SetActive(false);

    protected override void HookUpdate()
    {
        // The cast cuts off fractions, so 9.7 and 9.2 both count as 9 and leave the text alone.
        if (BattleManager.Instance is not { } battle || _shown == (battle.State, (int)battle.RemainTime))
            return;
        _shown = (battle.State, (int)battle.RemainTime);
        m_remainderTimeText.Content = Localization.GetText($"Debug_Round_{battle.State}", _shown.Item2);
    }
}
