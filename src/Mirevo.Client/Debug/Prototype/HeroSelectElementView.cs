/*
 * Shows one offered hero by id and figure, as assigned through FreshView, and a press on the
 * button asks the player's current table for a new hero of that id.
 */
namespace Mirevo.Client.Debug;

/// <summary>A hero that can be taken, as often as one likes.</summary>
public class HeroSelectElementView : Component
{
    public Text m_heroShowName;
    public Button m_SelectButton;

    /// <summary>Where the figure stands.</summary>
    public Node m_heroShowPoint;

    string _heroId = "";
    Node? _curShowHero;

    public void FreshView(string heroId)
    {
        if (heroId == _heroId)
            return;
        // Stored before the figure is made, so an id without a figure is not tried again by the
        // next call.
        m_heroShowName.Content = _heroId = heroId;
        _curShowHero?.Destroy();
        _curShowHero = RoleModelShowDebugPanel.CreatHero(heroId);
        if (_curShowHero == null)
            return;
        _curShowHero.ResetTransfrom(m_heroShowPoint);
        _curShowHero.LocalAngles = _curShowHero.Get<RoleEntityPerformer>()!.Config!.UiRotOffset;
    }

    /// <summary>
    /// Table and id are read at the press, so this one listener follows later changes of both.
    /// </summary>
    protected override void HookStart() => m_SelectButton.OnClick.Add(() => BattleManager.Instance?.Own.CreatNewChessman(_heroId));
}
