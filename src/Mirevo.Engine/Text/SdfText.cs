namespace Mirevo.Engine;

/// <summary>A text on a canvas that can be written from the right, and whose mesh can be read and changed after it was made.</summary>
public class SdfText : TextGraphic
{
    [Authored] bool _rightToLeft;

    /// <summary>Some text of this kind, or a <see cref="SdfText3D"/>, has a new mesh. Listeners may change it.</summary>
    public static event Action<Component>? Changed;

    /// <summary>Lines run from the right even where they begin with other letters.</summary>
    public bool RightToLeft { get => _rightToLeft; set => Set(ref _rightToLeft, value); }

    /// <summary>Around the letters, in the control's own space.</summary>
    public Rect Bounds
    {
        get
        {
            Freshen();
            return Mesh.Bounds;
        }
    }

    private protected override bool WritesFromRight => _rightToLeft;

    /// <summary>Makes the mesh now, not before the next drawing.</summary>
    public void ForceUpdate()
    {
        MarkVertices();
        Freshen();
    }

    /// <summary>Replaces both lists by places and colours of the mesh, four for each letter that is seen.</summary>
    public void ReadMesh(List<Vector3> positions, List<Color> colors) => Mesh.Read(positions, colors);

    public void WriteMesh(List<Vector3> positions, List<Color> colors)
    {
        Mesh.Write(positions, colors);
        MarkMaterial();
    }

    internal static void TellChanged(Component text) => Changed?.Invoke(text);

    private protected override void MeshBuilt() => TellChanged(this);
}
