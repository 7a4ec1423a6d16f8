namespace Mirevo.Client.Battle;

/// <summary>An avatar in its clothes, on a plate that tells its quality.</summary>
/// <param name="path">Key of the figure; empty for the one that everybody has.</param>
/// <param name="decorates">What it wears, as names of models.</param>
/// <param name="decoratesIds">What it wears, as items.</param>
/// <param name="quality">0 for no plate.</param>
public class RenderPlayerNode(string? path, List<string> decorates, List<uint> decoratesIds, int quality) : RenderShowNode
{
    const string BuiltInModel = "Role/Templates/p001:p001_preview";

    protected override string? PlateName => quality == 0 ? null : "ChessPlayer_Plate_" + quality;

    protected override Node? TakeModel()
    {
        var model = ChessPlayerDecorateHelper.GetChessPlayerModel(string.IsNullOrEmpty(path) ? BuiltInModel : path, decorates, true);
        if (model != null)
            ChessPlayerDecorateHelper.FreshChessPlayerDecorate(model, decoratesIds, true);
        return model;
    }
}
