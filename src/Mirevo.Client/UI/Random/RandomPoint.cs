namespace Mirevo.Client.UI;

/// <summary>Moves its first child to a random point at the start.</summary>
public class RandomPoint : Component
{
    protected override void HookStart()
    {
        if (Node.ChildCount == 0 || Node.Child(0) is not RectNode child)
            return;
        var room = (RectNode.SizeDelta - child.SizeDelta) / 2;
        child.LocalPosition = new Vector3(Between(room.X), Between(room.Y), 0);
    }

    static float Between(float room) => (System.Random.Shared.NextSingle() * 2 - 1) * room;
}
