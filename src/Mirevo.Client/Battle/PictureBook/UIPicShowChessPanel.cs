/*
 * Ties the brief screen state HallPicShowChess to the window above it.
 */
namespace Mirevo.Client.Battle;

/// <summary>Presents heroes.</summary>
[Pending]
public class UIPicShowChessPanel : PendingMenu<UIPicShowChessPanel>;

public class HallPicShowChess : BriefScreenState<HallPicShowChess, UIPicShowChessPanel>;
