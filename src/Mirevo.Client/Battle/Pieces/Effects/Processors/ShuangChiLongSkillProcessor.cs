namespace Mirevo.Client.Battle;

public class ShuangChiLongSkillProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    public void OnApply(Entity eEntity, EntityManager eManager) =>
        eManager.Add(eEntity, new Rotate { rotate = Quaternion.Identity, version = 1 });

    public void OnRemove(Entity eEntity, EntityManager eManager) { }
}
