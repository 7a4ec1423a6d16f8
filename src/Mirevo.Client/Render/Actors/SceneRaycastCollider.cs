namespace Mirevo.Client.Render;

/// <summary>Marks ground and scenery that a press can hit.</summary>
public class SceneRaycastCollider : EntityRaycastCollider;
