/*
 * Builds each meadow once its tufts are loaded, then marks the entity with AttachInfo so that
 * later updates pass it over. When the entity no longer has its GrassAttachObject, the mark is
 * removed, and a meadow enabled there again can grow anew.
 */
namespace Mirevo.Client.Battle;

/// <summary>Lets the grass of boards grow when it has been loaded.</summary>
public sealed class GrassSystem : EntitySystem
{
    Query _createGroup = null!, _destroyGroup = null!;

    struct AttachInfo : IStateData;

    protected override void OnCreate()
    {
        _createGroup = Find().With<GrassAttachObject>().Without<AttachInfo>().Build();
        _destroyGroup = Find().With<AttachInfo>().Without<GrassAttachObject>().Build();
    }

    protected override void OnUpdate()
    {
        foreach (var entity in _createGroup.Each())
        {
            var meadow = Entities.GetObject<GrassAttachObject>(entity)!;
            // Stays unmarked, so the next update asks again.
            if (!PoolResProcessor.CheckComplete(meadow.resPath))
                continue;
            meadow.Build(meadow.Count);
            Entities.Add<AttachInfo>(entity);
        }
        if (!_destroyGroup.IsEmpty)
            Entities.Remove<AttachInfo>(_destroyGroup);
    }
}
