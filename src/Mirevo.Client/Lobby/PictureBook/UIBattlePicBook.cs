namespace Mirevo.Client.Lobby;

/// <summary>The heroes and items of the running match.</summary>
[Pending]
public class UIBattlePicBook : PendingMenu<UIBattlePicBook>;
