/*
 * Hands out a camera's node, which its type declares as not null.
 */
namespace Mirevo.Client.Render;

public interface IHudCamera
{
    Node CameraTrans { get; }
}
