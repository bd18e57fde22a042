namespace Larkon.Shared;
