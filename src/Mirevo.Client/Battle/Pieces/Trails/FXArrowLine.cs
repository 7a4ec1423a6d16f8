namespace Mirevo.Client.Battle;

/// <summary>A line in an arc from one thing of the scene to another. Follows both.</summary>
[ResourceConfig("Common/Templates/FXArrowLine")]
public class FXArrowLine : Component
{
    public Line LineRender;

    /// <summary>At least two.</summary>
    public int VertexCount = 16;

    /// <summary>The longer the line, the higher it rises. 10 lifts its middle by its whole length.</summary>
    public float Height = 10;

    /// <summary>Of both ends over what they belong to.</summary>
    public float OffsetHeight = 1;

    Node? _startPoint, _endPoint;

    public void Open(Node start, Node end)
    {
        (_startPoint, _endPoint) = (start, end);
        Node.SetActive(true);
        Draw(start, end);
    }

    public void Close()
    {
        (_startPoint, _endPoint, LineRender.Count) = (null, null, 0);
        Node.SetActive(false);
    }

    protected override void HookLateUpdate()
    {
        if (_startPoint != null && _endPoint != null)
            Draw(_startPoint, _endPoint);
    }

    void Draw(Node start, Node end)
    {
        LineRender.Count = VertexCount;
        var lift = new Vector3(0, OffsetHeight, 0);
        for (var i = 0; i < VertexCount; i++)
            LineRender.Set(i, GetLinePointPos(start.Position + lift, end.Position + lift, i / (VertexCount - 1f)));
    }

    Vector3 GetLinePointPos(Vector3 start, Vector3 end, float way)
    {
        var top = (start + end) / 2 + new Vector3(0, Vector3.Distance(start, end) * Height / 5, 0);
        return Vector3.Lerp(Vector3.Lerp(start, top, way), Vector3.Lerp(top, end, way), way);
    }
}
