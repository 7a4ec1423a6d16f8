namespace Mirevo.Client.Framework;

public interface IGraph
{
    /// <summary>Appends all vertices.</summary>
    void QueryVertexs(IList<int> vertexs);

    /// <summary>Appends the edges that leave a vertex.</summary>
    void QueryEdges(int id, IList<GraphEdge> edges);
}
