namespace Mirevo.Client.Debug;

/// <summary>Throws a volley from one place to another.</summary>
public class Test : Component
{
    /// <summary>How the things fly. They are copies of it.</summary>
    public ParabolaMoveConfig node;
    public Node start, end;

    public void OnTest()
    {
        var volley = new List<ParabolaMoveConfig> { node };
        for (var i = 0; i < node.fireCount; i++)
            volley.Add(node.Node.Copy(node.Node.Parent).Get<ParabolaMoveConfig>()!);
        StartRoutine(ParabolaMoveConfig.StartMove(volley, start, end));
    }
}
