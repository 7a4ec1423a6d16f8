/*
 * Marks a field by its presence alone, since it takes no arguments.
 */
namespace Mirevo.Client.Framework;

[AttributeUsage(AttributeTargets.Field)]
public class VisualizeAttribute : PropertyMarkAttribute;
