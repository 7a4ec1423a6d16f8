/*
 * Declares the hero presentation and its lobby state; their base classes do the work.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Presents heroes.</summary>
[Pending]
public class UIPicShowChessPanel : PendingMenu<UIPicShowChessPanel>;

public class HallPicShowChess : BriefScreenState<HallPicShowChess, UIPicShowChessPanel>;
