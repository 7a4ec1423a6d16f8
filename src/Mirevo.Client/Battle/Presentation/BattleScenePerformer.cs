namespace Mirevo.Client.Battle;

/// <summary>Lays a board out for those who play on it.</summary>
public class BattleScenePerformer : Component
{
    [Pending]
    public void ApplyScene(SceneCreateData? createData) { }
}
