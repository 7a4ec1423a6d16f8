/*
 * Answers a SpewCmd on a ship's skill object with a separate entity that loads the blow and goes
 * by itself. The mark ChuanZhangResLoad stays on the object, so another command brings no second
 * blow. Afterwards the command and the ship's data are removed, also from objects that are not
 * visible and so showed nothing.
 */
namespace Mirevo.Client.Battle;

/// <summary>The blow of a ship where it runs aground, once for each.</summary>
[BattleSystem]
public sealed class BattleChuanZhangEffectInfoSystem : EffectSystem
{
    const string OTHER_RES = "Effect/Templates/Battle/h041:h041s1_fx_skill_hit_u";
    const float KeepTime = 5;

    Query _striking = null!, _ended = null!;
    Archetype _autoLoadType = null!;

    struct ChuanZhangResLoad : IEntityData;

    protected override void OnCreate()
    {
        _striking = Find().With<VisibleState, EffectInfoConfigIndex, ChuanZhangData, SpewCmd>()
            .Without<ChuanZhangResLoad>().Build();
        _ended = Find().With<ChuanZhangData, SpewCmd>().Build();
        _autoLoadType = Entities.GetArchetype(ComponentType.Of<AutoLoadNode>(), ComponentType.Of<AutoDestroyKeepTime>());
    }

    protected override void OnUpdate()
    {
        foreach (var shot in _striking.Each())
        {
            var blow = Entities.Create(_autoLoadType);
            // Place, size and turn are copied now, so the blow stays put whatever becomes of the
            // skill object.
            Entities.Write<AutoLoadNode>(blow) = new AutoLoadNode
            {
                isAutoDestroyLoadComplete = true,
                resPath = StringMap.Instance.GetKey(SkinHelper.GetEffectSkinPathAutoCheck(OTHER_RES, shot)),
                position = BattleLogicHelper.GetAreaScenePosition(shot, Entities), scale = Entities.Get<Scale>(shot).scale,
                rotate = BattleLogicHelper.GetAreaRotate(shot, Entities),
            };
            Entities.Write<AutoDestroyKeepTime>(blow) = new AutoDestroyKeepTime { destroyTime = KeepTime, isUsedPool = true };
            Entities.Add<ChuanZhangResLoad>(shot);
        }
        if (_ended.IsEmpty)
            return;
        // The list is needed because removing SpewCmd empties the query; asked again, it would no
        // longer find the objects that still have ChuanZhangData.
        using var ended = _ended.ToList(Lifetime.Job);
        Entities.Remove<SpewCmd>(ended);
        Entities.Remove<ChuanZhangData>(ended);
    }
}
