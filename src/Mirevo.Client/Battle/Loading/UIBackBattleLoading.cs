namespace Mirevo.Client.Battle;

/// <summary>Covers the way back into a match.</summary>
[ResourceConfig("UI/Templates/Hall/Loading/UIBackBattleLoading"), AutoCreateSingleton]
public class UIBackBattleLoading : UIMenu<UIBackBattleLoading>;
