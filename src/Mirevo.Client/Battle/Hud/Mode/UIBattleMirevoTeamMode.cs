namespace Mirevo.Client.Battle;

/// <summary>The battle screen of matches in pairs.</summary>
[BattleModeUI, BattleMode(BattleMode.MirevoTeam), ResourceConfig("UI/Templates/Battle/Mode/UIBattleMirevoTeam")]
public class UIBattleMirevoTeamMode : UIBattleMirevoMode;
