namespace Mirevo.Client.Battle;

/// <summary>Arranges a board for its players.</summary>
public class BattleScenePerformer : Component
{
    [Pending]
    public void ApplyScene(SceneCreateData? createData) { }
}
