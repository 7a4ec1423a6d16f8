namespace Mirevo.Client.Battle;

/// <summary>Parent of what flies over the battle screen.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattleEffectRoot")]
public class UIBattleEffectRoot : TemplateSingleton<UIBattleEffectRoot>
{
    /// <summary>Puts an effect where its parent would have it.</summary>
    public void SetParent(Node obj, Node parent)
    {
        obj.SetParent(Node);
        (obj.Position, obj.LocalRotation, obj.LocalScale) = (parent.Position, parent.Rotation, parent.Scale);
    }

    public void ClearEffect()
    {
        for (var i = Node.ChildCount - 1; i >= 0; i--)
            SceneObjectPoolMgr.Recycle(Node.Child(i));
    }
}
