namespace Mirevo.Client.Render;

/// <summary>Marks what a press in a battle can hit.</summary>
public class EntityRaycastCollider : Component;
