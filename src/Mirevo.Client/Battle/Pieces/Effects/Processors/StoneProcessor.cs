namespace Mirevo.Client.Battle;

/// <summary>Turned to stone, until the last such buff is over.</summary>
public class StoneProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    readonly Dictionary<Entity, int> _stoneShader = [];

    public void OnApply(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        _stoneShader[owner] = _stoneShader.GetValueOrDefault(owner) + 1;
        if (_stoneShader[owner] == 1)
            SetStone(owner, eManager, true);
    }

    public void OnRemove(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        if (!_stoneShader.TryGetValue(owner, out var count))
            return;
        _stoneShader[owner] = count - 1;
        if (count > 1)
            return;
        _stoneShader.Remove(owner);
        SetStone(owner, eManager, false);
    }

    public void Clear() => _stoneShader.Clear();

    static void SetStone(Entity owner, EntityManager eManager, bool isStone)
    {
        FighterLook.Pause(owner, eManager, isStone);
        FighterLook.SetShader(owner, eManager, isStone ? ShaderId.Type.STONE : ShaderId.Type.NORMAL);
    }
}
