namespace Mirevo.Client.Battle;

/// <summary>A fact that can only be waited for.</summary>
public interface IEqualData : IActiveView;
