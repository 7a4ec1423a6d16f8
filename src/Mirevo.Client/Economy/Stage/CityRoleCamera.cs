namespace Mirevo.Client.Economy;

/// <summary>
/// The cameras of the lobby's 3D world. Every window that shows 3D objects has a child with its name: a camera, or a plate on which
/// figures stand. Also passes presses on to figures.
/// </summary>
[ResourceConfig("UI/Templates/Common/CityRoleCamera"), AutoCreateSingleton]
public partial class CityRoleCamera : TemplateSingleton<CityRoleCamera>
{
    const string Backdrop = "GeneralUIScene", MainScreen = "UIHallMain", Podium = "UIHallCombatSettlement";

    /// <summary>Scale of a single player, of team members and of presented items.</summary>
    public float localModelScale = 2, localTeamScale = 1.5f, localAccessScale = 1;

    /// <summary>Cameras whose pictures are shifted on screens with an unusual aspect ratio.</summary>
    public List<Node> leftCamera = [], rightCamera = [];

    public CameraCorrect[] cameraCorrects = [];

    // Original rotations from the template.
    readonly Dictionary<string, Vector3> _locaEulerAngles = [];
    readonly Dictionary<string, Rect> _locaRact = [];

    public IReadOnlyDictionary<string, Vector3> LocaEulerAngles => _locaEulerAngles;

    public IReadOnlyDictionary<string, Rect> LocaRact => _locaRact;

    protected override void Initialize()
    {
        foreach (var child in Node.Children)
        {
            if (child.Get<Camera>() is { } camera)
                _locaRact[child.Name] = camera.Viewport;
            _locaEulerAngles[child.Name] = child.Angles;
            if (child.Name == Backdrop)
                child.SetActive(true);
        }
    }

    /// <summary>
    /// Switches a window's camera on or off. The cameras of the backdrop and main screen switch off all others; any other leaves the
    /// rest unchanged, and also switches the child named like the part before "_".
    /// </summary>
    public void SetCameraStatByName(string uiName, bool stat)
    {
        var head = HeadOf(uiName);
        foreach (var child in Node.Children)
        {
            if (IsFigure(child))
                continue;
            if (uiName is Backdrop or MainScreen)
                child.SetActive(stat && (child.Name == Backdrop || child.Name == uiName));
            else if (child.Name == uiName)
            {
                child.SetActive(stat);
                UpdateCameaAdjust(child, beUpdate: false);
                return;
            }
            else if (child.Name == head)
                child.SetActive(stat);
        }
    }

    /// <summary>The camera that shows the figures with name plates.</summary>
    public Camera? FigureCamera
    {
        get
        {
            for (var i = 0; i < Node.ChildCount; i++)
                if (Node.Child(i) is { ActiveSelf: true, Name: MainScreen or Podium } child && child.Get<Camera>() is { } camera)
                    return camera;
            return null;
        }
    }

    public Camera? GetCameraByName(string name) => ChildNamed(name)?.Get<Camera>();

    /// <summary>Returns this object's own node for an unknown name.</summary>
    public Node GetCameraTransform(string name)
    {
        if (ChildNamed(name) is not { } child)
            return Node;
        UpdateCameaAdjust(child, beUpdate: true);
        return child;
    }

    static string HeadOf(string name) => name.Split('_')[0];

    static bool IsFigure(Node child) => child.Get<ActorModelBinder>() != null;

    Node? ChildNamed(string name)
    {
        foreach (var child in Node.Children)
            if (child.Name == name)
                return child;
        return null;
    }
}
