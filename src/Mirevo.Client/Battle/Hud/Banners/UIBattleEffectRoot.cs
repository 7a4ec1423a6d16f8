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

    /// <summary>What flies puts itself away when it arrives.</summary>
    public void ClearEffect()
    {
        for (var i = Node.ChildCount - 1; i >= 0; i--)
        {
            var effect = Node.Child(i);
            Tween.KillAll(effect, complete: true);
            if (effect != null && effect.Parent == Node)
                SceneObjectPoolMgr.Recycle(effect);
        }
    }
}
