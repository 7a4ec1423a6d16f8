namespace Mirevo.Engine;

/// <summary>How pixels reach the target. Colours that blend are multiplied by their alpha; with alpha 0 they add light.</summary>
public readonly record struct DrawState(bool Blend, bool TestDepth, bool WriteDepth, Faces Faces)
{
    public static readonly DrawState Solid = new(false, true, true, Faces.Front);

    /// <summary>Only faces turned away: the swollen hull behind a figure that becomes its outline.</summary>
    public static readonly DrawState Hull = Solid with { Faces = Faces.Back };

    /// <summary>Figures that one can see through.</summary>
    public static readonly DrawState Ghost = Solid with { Blend = true };

    /// <summary>Lies in the world but hides nothing: particles, marks, ribbons.</summary>
    public static readonly DrawState Glow = new(true, true, false, Faces.Both);

    /// <summary>Painted over what is there: canvases, whole pictures.</summary>
    public static readonly DrawState Flat = new(true, false, false, Faces.Both);

    /// <summary>Replaces what is there.</summary>
    public static readonly DrawState Copy = new(false, false, false, Faces.Both);

    /// <summary>For what a negative scale has turned inside out.</summary>
    public DrawState Mirrored => Faces == Faces.Both ? this : this with { Faces = Faces == Faces.Front ? Faces.Back : Faces.Front };
}
