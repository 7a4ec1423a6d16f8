/*
 * Adapts the battle screen to pairs: the base Initialize calls CreateHand and CreateBench, which
 * make the team variants here.
 */
namespace Mirevo.Client.Battle;

/// <summary>The battle screen of matches in pairs.</summary>
[BattleModeUI, BattleMode(BattleMode.MirevoTeam), ResourceConfig("UI/Templates/Battle/Mode/UIBattleMirevoTeam")]
public class UIBattleMirevoTeamMode : UIBattleMirevoMode
{
    protected override void Initialize()
    {
        // The base goes first, so the area for giving equipment is pushed last and is the first
        // panel to end.
        base.Initialize();
        Add<UIBattleGiveEquipArea>(HeroPoint);
    }

    protected override void CreateHand() => UIBattleMirevoPresenter.CreateInstance(typeof(UITeamMirevomanPresenter));

    protected override void CreateBench() => UIChessmanPresenterPanel.CreateInstance(
        ResourceConfigAttribute.GetResouceKey<UITeamChessmanPresenterPanel>(),
        ResourceConfigAttribute.GetUseBundle(typeof(UITeamChessmanPresenterPanel)), CardsPanelPoint);
}
