namespace Mirevo.Client.Battle;

/// <summary>Sends a ship to the place of the skill object.</summary>
public class ChuanZhangProcessor : BattleEffectInfoCharacterProcessor.IProcessor, BattleEffectInfoCharacterProcessor.IProcessorEnd
{
    public void OnApply(Entity eEntity, EntityManager eManager) => ChuanZhangChuanMoveSystem.s_instance?.createEntites.Add(eEntity);

    public void OnRemove(Entity eEntity, EntityManager eManager)
    {
        if (ChuanZhangChuanMoveSystem.s_instance is not { } ships || ships.createEntites.Remove(eEntity))
            return;
        if (eManager.Has<ChuanNode>(eEntity) && !ships.disposeEntites.Contains(eEntity))
            ships.disposeEntites.Add(eEntity);
    }

    public void OnFree(Entity eEntity, EntityManager eManager) => OnRemove(eEntity, eManager);
}
