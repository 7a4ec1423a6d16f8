namespace Mirevo.Client.Battle;

/// <param name="attachNode">Holds the figure.</param>
/// <param name="resPath">Key of the model.</param>
public sealed record ShopRoleNodeData(Node attachNode, string resPath);
