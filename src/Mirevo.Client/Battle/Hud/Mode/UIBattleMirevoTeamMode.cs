namespace Mirevo.Client.Battle;

/// <summary>The battle screen of matches in pairs.</summary>
[BattleModeUI, BattleMode(BattleMode.MirevoTeam), ResourceConfig("UI/Templates/Battle/Mode/UIBattleMirevoTeam")]
public class UIBattleMirevoTeamMode : UIBattleMirevoMode
{
    protected override void Initialize()
    {
        base.Initialize();
        UIBattleGiveEquipArea.CreateInstance(HeroPoint);
    }

    protected override void Uninitialize()
    {
        UIBattleGiveEquipArea.DestroyInstance();
        base.Uninitialize();
    }
}
