/*
 * Builds a player's podium figure together with its head display, which the figure holds from
 * construction until DestroyComponent gives it back.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A player on the podium after a match.</summary>
public class CRoleObjectCombatSettlement : CRoleObject
{
    const float Step = .05f;

    UIHeadComSettlement? _uiComSettlement;

    /// <inheritdoc cref="UIHeadComSettlement.Init"/>
    public CRoleObjectCombatSettlement(PlayerInfo cr, bool isFirstWin, bool isWin, Node pos, string name, bool isLose) : base(cr, pos)
    {
        (IsWin, SkinID) = (isWin, cr.ChessPlayerSkin);
        SetLayer(WindowLayer);
        _uiComSettlement = UIHead.Spown(this, isFirstWin, isWin, name, isLose);
        // Raises the model by 0.05 along its parent's Y axis, if there is a model.
        if (MainObject != null)
            MainObject.LocalPosition += new Vector3(0, Step, 0);
    }

    public bool IsWin { get; }

    public uint SkinID { get; }

    /// <summary>Turns the podium too.</summary>
    public override void OnDrag(Vector3 vector3) => MainObject?.Parent?.Turn(vector3);

    public override void DestroyComponent()
    {
        base.DestroyComponent();
        // Clearing the field afterwards keeps the figure from holding on to a display it has
        // already returned.
        UIHead.Despown(_uiComSettlement);
        _uiComSettlement = null;
    }
}
