namespace Mirevo.Engine;

/// <summary>Draws several neighbours of the sorted list in one go.</summary>
public interface IDrawBatch
{
    void Draw(DrawView view, ReadOnlySpan<IDrawn> neighbours);
}
