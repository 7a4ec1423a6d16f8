namespace Mirevo.Client.Battle.Events;

/// <summary>Marks what <see cref="EventSystem"/> can tell.</summary>
public interface IEvent;
