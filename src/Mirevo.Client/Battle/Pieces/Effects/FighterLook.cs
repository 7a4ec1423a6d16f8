/*
 * Replaces small state components of a fighter, or passes an action on to the bridge. A missing
 * component means that nothing is written.
 */
namespace Mirevo.Client.Battle;

/// <summary>Changes how a fighter looks. Does nothing for those who are gone.</summary>
static class FighterLook
{
    public static void Show(Entity fighter, EntityManager entities, bool isShown)
    {
        // The version goes up even if the value stays the same, and as a byte it goes from 255
        // back to 0.
        if (entities.TryGet<ShowState>(fighter, out var state))
            entities.Write<ShowState>(fighter) = new ShowState { isShow = isShown, version = (byte)(state.version + 1) };
    }

    public static void Pause(Entity fighter, EntityManager entities, bool isPaused)
    {
        if (entities.TryGet<AnimationPause>(fighter, out var pause))
            entities.Write<AnimationPause>(fighter) = new AnimationPause { isPause = isPaused, version = (byte)(pause.version + 1) };
    }

    public static void SetShader(Entity fighter, EntityManager entities, ShaderId.Type type)
    {
        if (entities.TryGet<ShaderId>(fighter, out var shader))
            entities.Write<ShaderId>(fighter) = new ShaderId { currentType = type, version = (byte)(shader.version + 1) };
    }

    /// <summary>
    /// Unlike its neighbours this writes no component itself; AnimationId just tells that the
    /// fighter can act.
    /// </summary>
    public static void Act(Entity fighter, EntityManager entities, AnimationId.Action action)
    {
        if (entities.Has<AnimationId>(fighter))
            BattleCharacterBridge.SetAction(fighter, action);
    }
}
