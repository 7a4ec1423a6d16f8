namespace Mirevo.Client.Lobby;

/// <summary>Heroes that are shown off.</summary>
[Pending]
public class UIPicShowChessPanel : PendingMenu<UIPicShowChessPanel>;
