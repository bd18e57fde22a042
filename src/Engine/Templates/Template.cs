/*
 * Turns an element tree into nodes once, and builds scene objects from them at each call of Build.
 * The constructor checks names and has values read through ReadObject and AddPart, so such
 * mistakes are logged then and not at each build. Build makes objects and components through Fill,
 * which sets plain values at once but collects references to other objects; ResolveReference sets
 * those when the whole tree stands. The nodes are shared by all builds and not changed by them.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Larkon.Engine;

/// <summary>
/// A tree of objects as written in a file, ready to be built many times. A mistake in the
/// file is logged with its line, and only the field or element concerned is left out.
/// </summary>
sealed class Template
{
    readonly Node root;
    readonly TemplateValues values;

    public Template(XElement source, TemplateValues values)
    {
        // ReadObject reads attributes through this field, so it has to be set first.
        this.values = values;
        root = ReadObject(source) ?? throw new InvalidDataException($"{TemplateSource.LineOf(source)}: the root has to be an object.");
    }

    /// <summary>
    /// A Value of null marks a reference, whose target is named in Reference; otherwise the
    /// function is called anew for each component built.
    /// </summary>
    sealed record Field(FieldPath Path, Func<object?>? Value, string Reference, SourceLine Line);

    sealed record Part(Func<Component> Make, List<Field> Fields);

    sealed class Node
    {
        public string Name { get; set; } = "";
        public bool Active { get; set; } = true;
        public string Tag { get; set; } = "";
        public int Layer { get; set; }
        public Vector3 Position { get; set; }
        public Vector3 Rotation { get; set; }
        public Vector3 Scale { get; set; } = Vector3.One;
        public List<Part> Parts { get; } = [];
        public List<Node> Children { get; } = [];
    }

    public SceneObject Build(SceneObject? parent, string? name)
    {
        var references = new List<(Component, Field)>();
        return SceneObject.Build(name ?? root.Name, parent, built =>
        {
            // A reference may name an object further down the tree, so none is resolved before
            // Fill has made them all.
            Fill(built, root, references);
            foreach (var (component, field) in references)
                ResolveReference(built, component, field);
        });
    }

    static void Fill(SceneObject built, Node node, List<(Component, Field)> references)
    {
        (built.Tag, built.Layer) = (node.Tag, node.Layer);
        (built.LocalPosition, built.LocalRotation, built.LocalScale) = (node.Position, node.Rotation, node.Scale);
        foreach (var part in node.Parts)
        {
            var component = built.Add(part.Make());
            foreach (var field in part.Fields)
            {
                if (field.Value is null)
                    references.Add((component, field));
                else
                    Set(component, field, field.Value());
            }
        }
        foreach (var child in node.Children)
            Fill(built.AddChild(child.Name), child, references);
        if (!node.Active)
            built.ActiveSelf = false;
    }

    static void ResolveReference(SceneObject built, Component component, Field field)
    {
        var found = built.FindBelow(field.Reference);
        // A property of a component type gets the first component of the found object that fits
        // it.
        object? value = field.Path.Type == typeof(SceneObject) ? found : found?.Components.FirstOrDefault(field.Path.Type.IsInstanceOfType);
        if (value is null)
            Log.Error($"{field.Line}: there is no {field.Path.Type.Name} named '{field.Reference}' in this template.");
        else
            Set(component, field, value);
    }

    static void Set(Component component, Field field, object? value)
    {
        try
        {
            field.Path.Set(component, value);
        }
        catch (Exception failure)
        {
            // Reflection wraps what a setter throws, so the inner exception has the useful
            // message. The build goes on with the next field.
            Log.Error($"{field.Line}: {(failure.InnerException ?? failure).Message}");
        }
    }

    Node? ReadObject(XElement element)
    {
        var node = new Node();
        var kind = element.Name.LocalName;
        var rest = new List<XAttribute>();
        foreach (var attribute in element.Attributes())
        {
            // Attributes that match a writable property of Node, such as "position", belong to the
            // object and are read now, once for all builds; the rest go to the component. Parts
            // and Children have no setter, so no attribute can reach them.
            if (FieldPath.Of(typeof(Node), attribute.Name.LocalName) is { } own)
                Try(element, () => own.Set(node, values.Read(own.Type, attribute.Value)()));
            else
                rest.Add(attribute);
        }
        // An unknown component drops the element with all its children.
        if (kind != "Object" && !AddPart(node, element, rest))
            return null;
        foreach (var child in element.Elements())
        {
            // A Behaviour becomes a further part of this object and takes all its attributes
            // itself; its own child elements are not read. Other elements become child objects.
            if (ComponentTypes.Find(child.Name.LocalName) is { } type && type.IsSubclassOf(typeof(Behaviour)))
                AddPart(node, child, child.Attributes());
            else if (ReadObject(child) is { } inner)
                node.Children.Add(inner);
        }
        return node;
    }

    bool AddPart(Node node, XElement element, IEnumerable<XAttribute> attributes)
    {
        var line = TemplateSource.LineOf(element);
        if (ComponentTypes.Find(element.Name.LocalName) is not { } type)
        {
            Log.Error($"{line}: there is no component '{element.Name.LocalName}'.");
            return false;
        }
        var fields = new List<Field>();
        foreach (var attribute in attributes)
        {
            if (FieldPath.Of(type, attribute.Name.LocalName) is not { } path)
                Log.Error($"{line}: {type.Name} has no field '{attribute.Name.LocalName}'.");
            else if (path.Type == typeof(SceneObject) || path.Type.IsSubclassOf(typeof(Component)))
                fields.Add(new Field(path, null, attribute.Value, line));
            else
                Try(element, () => fields.Add(new Field(path, values.Read(path.Type, attribute.Value), "", line)));
        }
        // A style replaces all its parts, so it has to be set before any of them.
        fields.Sort((a, b) => (a.Path.Type == typeof(Style) ? 0 : 1) - (b.Path.Type == typeof(Style) ? 0 : 1));
        // The factory runs once per build, so no two built objects share a component. The type
        // needs a constructor without parameters.
        node.Parts.Add(new Part(() => (Component)Activator.CreateInstance(type)!, fields));
        return true;
    }

    /// <summary>
    /// Only a FormatException is limited to the one attribute; other exceptions pass on to the
    /// caller.
    /// </summary>
    static void Try(XElement element, Action read)
    {
        try
        {
            read();
        }
        catch (FormatException failure)
        {
            Log.Error($"{TemplateSource.LineOf(element)}: {failure.Message}");
        }
    }
}
