namespace Mirevo.Client.Battle;

/// <summary>Lets coins fly from one control to another when it appears.</summary>
public class GuideFXMoveTrailHelper : Component
{
    public string EffPath = "Effect/Templates/UI:UI_zc_jinbi_tuowei";
    public RectNode StartPoint, EndPoint;

    protected override void HookEnable()
    {
        if (UIBattleEffectRoot.HasInstance)
            FXMoveTrail.Create(EffPath, UIBattleEffectRoot.Instance.Node, StartPoint.Position, EndPoint.Position, null);
    }
}
