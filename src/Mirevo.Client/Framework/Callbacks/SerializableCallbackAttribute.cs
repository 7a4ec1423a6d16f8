namespace Mirevo.Client.Framework;

/// <summary>A method that is meant to be chosen for stored calls.</summary>
public class SerializableCallbackAttribute : Attribute;
