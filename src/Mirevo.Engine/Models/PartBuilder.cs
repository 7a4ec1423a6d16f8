namespace Mirevo.Engine;

/// <summary>Puts one shape of a recipe into the mesh, with its copies and its mirrored twin.</summary>
static class PartBuilder
{
    /// <summary>Twice, so that the twin in a kit that was put somewhere stands across the kit's middle, not across the bone.</summary>
    static readonly Matrix4x4 _turnedOver = Matrix4x4.CreateScale(-1, 1, 1);

    public static void Add(MeshBuilder builder, ModelRecipe model, ModelPart part, ModelColors colors, Detail detail)
    {
        var (line, place) = (part.Line, part.Place);
        if (detail == Detail.Light && line.Has("fine"))
            return;
        var bone = BoneNamed(place.Bone ?? line[1]);
        var (lower, upper) = Colors();
        var shape = ShapeReader.Read(line, detail);
        var turn = TurnOf(line);
        foreach (var offset in CopiesOf(line))
        {
            var toPlace = turn * Matrix4x4.CreateTranslation(line.Vector(3) + offset);
            builder.Add(shape, toPlace * place.Matrix, bone, model.RestOf(bone), lower, upper, mirrored: false);
            if (!line.Has("mirror"))
                continue;
            var other = line.Find("mirror") + 1 is var at && at < line.Count && model.BoneIndex(line[at]) is var named and > 0
                ? named : bone;
            builder.Add(shape, toPlace * _turnedOver * place.Matrix * _turnedOver, other, model.RestOf(other), lower, upper,
                mirrored: true);
        }

        int BoneNamed(string name) => model.BoneIndex(name) is var index and >= 0 ? index : throw line.Fault($"unknown bone '{name}'");

        (Color, Color) Colors()
        {
            try
            {
                var color = colors.Find(line[2], place);
                return (color, line.Find("fade") is var at and > 0 ? colors.Find(line[at + 1], place) : color);
            }
            catch (KeyNotFoundException fault)
            {
                throw line.Fault(fault.Message);
            }
        }
    }

    public static Matrix4x4 TurnOf(RecipeLine line)
        => line.Find("turn") is var at and > 0 ? Matrix4x4.CreateFromQuaternion(Node.FromAngles(line.Vector(at + 1))) : Matrix4x4.Identity;

    /// <summary>"copy 4 1 0 0" repeats at steps of one; given twice it makes a grid.</summary>
    public static List<Vector3> CopiesOf(RecipeLine line)
    {
        List<Vector3> places = [Vector3.Zero];
        for (var i = 1; i < line.Count; i++)
        {
            if (line[i] != "copy")
                continue;
            var (count, step) = (line.Whole(i + 1), line.Vector(i + 2));
            places = [.. places.SelectMany(_ => Enumerable.Range(0, count), (place, index) => place + step * index)];
        }
        return places;
    }
}
