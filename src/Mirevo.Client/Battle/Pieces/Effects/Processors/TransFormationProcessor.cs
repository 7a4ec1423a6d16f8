namespace Mirevo.Client.Battle;

/// <summary>Looks like something else. The newest of several such buffs counts.</summary>
public class TransFormationProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    readonly Dictionary<Entity, SourceModel> _roleBackupMap = [];

    readonly record struct ChangedValue(int resPath, Entity buffEntity);

    /// <param name="sourcePath">The figure before all of them, like the others a key of <see cref="StringMap"/>.</param>
    sealed record SourceModel(int sourcePath, List<ChangedValue> values);

    public void OnApply(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        if (!eManager.TryGet<CurrentModelPath>(owner, out var model) || !eManager.TryGet<EffectInfoConfigIndex>(eEntity, out var row))
            return;
        if (!_roleBackupMap.TryGetValue(owner, out var backup))
            _roleBackupMap[owner] = backup = new SourceModel(model.resPath, []);
        var path = BattleEffectInfoConfigManager.instance!.modelConfigArray[row.configIndex].SpecialEffectMesh;
        backup.values.Add(new ChangedValue(StringMap.Instance.GetKey(path), eEntity));
        BattleLogicHelper.ReplaceBattlePerformer(owner, eManager, path);
    }

    public void OnRemove(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        if (!_roleBackupMap.TryGetValue(owner, out var backup) || backup.values.RemoveAll(value => value.buffEntity == eEntity) == 0)
            return;
        if (backup.values.Count == 0)
            _roleBackupMap.Remove(owner);
        if (!eManager.Exists(owner))
            return;
        var path = backup.values.Count > 0 ? backup.values[^1].resPath : backup.sourcePath;
        BattleLogicHelper.ReplaceBattlePerformer(owner, eManager, StringMap.Instance.GetValue(path));
    }

    public void Clear() => _roleBackupMap.Clear();
}
