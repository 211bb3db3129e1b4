/*
 * Shows the edit form with trigger order texts, without tracking edits.
 */
import { OrderEditForm } from './OrderEditForm';

export const EditTriggerOrderScreen = () => <OrderEditForm texts="TriggerOrderEdit" />;
